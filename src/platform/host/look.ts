/** The colours that dialogs are drawn with; the app's theme has them all. */
export type LookColors = Record<
  'surface' | 'onSurface' | 'onSurfaceVariant' | 'outline' | 'surfaceVariant' | 'primary' | 'onPrimary' | 'error',
  string
>;

/** What dialogs take from the app above them. */
export interface Look {
  colors: LookColors;
  /** The locale in which the app shows dates. */
  locale: string;
  texts: { ok: string; cancel: string; close: string; copied: string; loading: string };
}

let look: Omit<Look, 'colors'> = {
  locale: 'en',
  texts: { ok: 'OK', cancel: 'Cancel', close: 'Close', copied: 'Copied to clipboard.', loading: 'Loading' },
};

/** The words and the locale of dialogs that are opened from outside the tree of components. */
export const getLook = () => look;

export function setLook(next: Omit<Look, 'colors'>) {
  look = next;
}
