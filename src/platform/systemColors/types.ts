/** A colour that the system itself keeps in step with light and dark, for its own controls; only iOS has them. */
export type GetSystemColor = (name: 'systemBackgroundColor' | 'systemGroupedBackground') => string | undefined;
