import { useEffect } from 'react';
import { setColors } from '@/platform/dom/styles';
import { type Look, setLook } from './look';

/** Renders nothing, because browsers have `<dialog>`. Only passes on the colours, texts and locale. */
export function PlatformHost({ colors, locale, texts }: Look) {
  useEffect(() => setColors(colors), [colors]);
  useEffect(() => setLook({ locale, texts }), [locale, texts]);
  return null;
}
