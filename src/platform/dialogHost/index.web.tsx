import { useEffect } from 'react';
import { setColors } from '@/platform/dom/styles';
import { type DialogSettings, setDialogSettings } from './dialogSettings';

/** Renders nothing, because browsers have `<dialog>`. Only passes on the colours, texts and locale. */
export function DialogHost({ colors, locale, texts }: DialogSettings) {
  useEffect(() => setColors(colors), [colors]);
  useEffect(() => setDialogSettings({ locale, texts }), [locale, texts]);
  return null;
}
