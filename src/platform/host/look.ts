/** Colours of dialogs, named as in the app's theme. */
export type LookColors = Record<
  'surface' | 'onSurface' | 'onSurfaceVariant' | 'outline' | 'surfaceVariant' | 'primary' | 'onPrimary' | 'error',
  string
>;

/** Colours, locale and texts that the app passes to its dialogs. */
export interface Look {
  colors: LookColors;
  /** Locale for dates. */
  locale: string;
  texts: { ok: string; cancel: string; close: string; copied: string; loading: string };
}

let look: Omit<Look, 'colors'> = {
  locale: 'en',
  texts: { ok: 'OK', cancel: 'Cancel', close: 'Close', copied: 'Copied to clipboard.', loading: 'Loading' },
};

/** Returns the texts and locale for dialogs that are opened outside of React components. */
export const getLook = () => look;

export function setLook(next: Omit<Look, 'colors'>) {
  look = next;
}
