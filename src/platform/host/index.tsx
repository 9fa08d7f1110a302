import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { type Look, type LookColors, setLook } from './look';
import { getOverlays, subscribeToOverlays } from './overlays';

const LookColorsContext = createContext<LookColors | null>(null);

/** The colours for what is drawn inside `PlatformHost`. */
export function useLookColors(): LookColors {
  const colors = useContext(LookColorsContext);
  if (!colors) throw new Error('Overlays are drawn by PlatformHost only.');
  return colors;
}

/** Draws the menus, dialogs and toasts that the phone's system lacks. The app mounts it once, after its screens. */
export function PlatformHost({ colors, locale, texts }: Look) {
  const overlays = useSyncExternalStore(subscribeToOverlays, getOverlays);
  useEffect(() => setLook({ locale, texts }), [locale, texts]);

  return (
    <LookColorsContext value={colors}>
      {overlays.map(({ key, content, end }) => (
        <ErrorBoundary key={key} onError={end}>
          {content}
        </ErrorBoundary>
      ))}
    </LookColorsContext>
  );
}
