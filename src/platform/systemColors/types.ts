/** Returns an iOS system colour, which adapts to light and dark mode; undefined on other platforms. */
export type GetSystemColor = (name: 'systemBackgroundColor' | 'systemGroupedBackground') => string | undefined;
