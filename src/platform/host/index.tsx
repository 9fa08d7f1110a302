import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { type Look, type LookColors, setLook } from './look';
import { getOverlays, subscribeToOverlays } from './overlays';

const LookColorsContext = createContext<LookColors | null>(null);

/** Returns the colours for overlays, which are rendered inside `PlatformHost`. */
export function useLookColors(): LookColors {
  const colors = useContext(LookColorsContext);
  if (!colors) throw new Error('Overlays are drawn by PlatformHost only.');
  return colors;
}

/**
 * Renders the menus, dialogs and toasts for which the system has no native version. Mounted once, after the screens.
 */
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
