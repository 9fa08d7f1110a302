import { useEffect } from 'react';
import { createGlobalState } from '@/ui/device/createGlobalState';

const numberOfOpenViewers = createGlobalState(0);

export const useIsViewerOpen = () => numberOfOpenViewers.useValue() > 0;

/** Registers an image viewer while it is open. */
export function useTrackOpenViewer(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    numberOfOpenViewers.set(numberOfOpenViewers.get() + 1);
    return () => numberOfOpenViewers.set(numberOfOpenViewers.get() - 1);
  }, [isOpen]);
}
