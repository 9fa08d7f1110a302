import { useEffect } from 'react';
import { createSharedValue } from '@/ui/device/createSharedValue';

/** How many viewers lie over the app. */
const openViewers = createSharedValue(0);

export const useIsViewerOpen = () => openViewers.useValue() > 0;

/** Tells the whole app of a viewer, which covers all of it. */
export function useOpenViewer(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    openViewers.set(openViewers.get() + 1);
    return () => openViewers.set(openViewers.get() - 1);
  }, [isOpen]);
}
