import { useEffect, useEffectEvent } from 'react';
import { registerOverlay } from '@/platform/backButton';

/** Registers an overlay with `registerOverlay` while it is open. */
export function useCloseOnBack(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const unregisterOverlay = registerOverlay(() => close());
    return () => void unregisterOverlay();
  }, [isOpen]);
}
