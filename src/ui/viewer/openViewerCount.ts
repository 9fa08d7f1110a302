import { useEffect } from 'react';
import { createGlobalState } from '@/ui/device/createGlobalState';

/** How many viewers lie over the app. */
const openViewerCount = createGlobalState(0);

export const useIsViewerOpen = () => openViewerCount.useValue() > 0;

/** Tells the whole app of a viewer, which covers all of it. */
export function useCountOpenViewer(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    openViewerCount.set(openViewerCount.get() + 1);
    return () => openViewerCount.set(openViewerCount.get() - 1);
  }, [isOpen]);
}
