export const paletteColors = [
  'background',
  'onBackground',
  'error',
  'onError',
  'errorContainer',
  'onErrorContainer',
  'outline',
  'primary',
  'onPrimary',
  'primaryContainer',
  'onPrimaryContainer',
  'secondaryContainer',
  'onSecondaryContainer',
  'surface',
  'onSurface',
  'surfaceContainerLow',
  'surfaceVariant',
  'onSurfaceVariant',
] as const;

/** Colours of the app's theme. */
export type Palette = Record<(typeof paletteColors)[number], string>;
