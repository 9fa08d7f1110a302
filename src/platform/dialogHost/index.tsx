import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { type DialogColors, type DialogSettings, setDialogSettings } from './dialogSettings';
import { getOverlays, subscribeToOverlays } from './overlays';

const DialogColorsContext = createContext<DialogColors | null>(null);

/** Returns the colours for overlays, which are rendered inside `DialogHost`. */
export function useDialogColors(): DialogColors {
  const colors = useContext(DialogColorsContext);
  if (!colors) throw new Error('Overlays are drawn by DialogHost only.');
  return colors;
}

/**
 * Renders the menus, dialogs and toasts for which the system has no native version. Mounted once, after the screens.
 */
export function DialogHost({ colors, locale, texts }: DialogSettings) {
  const overlays = useSyncExternalStore(subscribeToOverlays, getOverlays);
  useEffect(() => setDialogSettings({ locale, texts }), [locale, texts]);

  return (
    <DialogColorsContext value={colors}>
      {overlays.map(({ key, content, close }) => (
        <ErrorBoundary key={key} onError={close}>
          {content}
        </ErrorBoundary>
      ))}
    </DialogColorsContext>
  );
}
