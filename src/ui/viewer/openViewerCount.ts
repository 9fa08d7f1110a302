import { useEffect } from 'react';
import { createGlobalState } from '@/ui/device/createGlobalState';

const openViewerCount = createGlobalState(0);

export const useIsViewerOpen = () => openViewerCount.useValue() > 0;

/** Registers an image viewer while it is open. */
export function useTrackOpenViewer(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    openViewerCount.set(openViewerCount.get() + 1);
    return () => openViewerCount.set(openViewerCount.get() - 1);
  }, [isOpen]);
}
