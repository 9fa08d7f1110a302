import { useEffect } from 'react';
import { setColors } from '@/platform/dom/styles';
import { type Look, setLook } from './look';

/** Draws nothing: the browser has dialogs of its own. They only take the app's colours, words and locale. */
export function PlatformHost({ colors, locale, texts }: Look) {
  useEffect(() => setColors(colors), [colors]);
  useEffect(() => setLook({ locale, texts }), [locale, texts]);
  return null;
}
