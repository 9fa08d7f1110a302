import { useEffect, useEffectEvent } from 'react';
import { coverPage } from '@/platform/backKey';

/** Registers an overlay with `coverPage` while it is open. */
export function useCover(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const uncover = coverPage(() => close());
    return () => void uncover();
  }, [isOpen]);
}
