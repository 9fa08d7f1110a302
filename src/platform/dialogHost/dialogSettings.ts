/** Colours of dialogs, named as in the app's theme. */
export type DialogColors = Record<
  'surface' | 'onSurface' | 'onSurfaceVariant' | 'outline' | 'surfaceVariant' | 'primary' | 'onPrimary' | 'error',
  string
>;

/** Colours, locale and texts that the app passes to its dialogs. */
export interface DialogSettings {
  colors: DialogColors;
  /** Locale for dates. */
  locale: string;
  texts: { ok: string; cancel: string; close: string; copied: string; loading: string };
}

let dialogSettings: Omit<DialogSettings, 'colors'> = {
  locale: 'en',
  texts: { ok: 'OK', cancel: 'Cancel', close: 'Close', copied: 'Copied to clipboard.', loading: 'Loading' },
};

/** Returns the texts and locale for dialogs that are opened outside of React components. */
export const getDialogSettings = () => dialogSettings;

export function setDialogSettings(next: Omit<DialogSettings, 'colors'>) {
  dialogSettings = next;
}
