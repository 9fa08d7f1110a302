import { useEffect, useEffectEvent } from 'react';
import { coverPage } from '@/platform/backKey';

/** For what a component draws over the page while it is open. */
export function useCover(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const uncover = coverPage(() => close());
    return () => void uncover();
  }, [isOpen]);
}
