import type { KioskParameters } from '@/ui/navigation/activeKiosk';
import { createScreen, type ScreenDefinition } from '@/ui/navigation/createScreen';

interface KioskDefinition {
  name: string;
  page: ScreenDefinition<never>;
  /** Dialogs that the main page can open. */
  modals: Record<string, ScreenDefinition<never>>;
}

export const visitorDisplayModals = {
  ModalOrganizationVisitCheckInNative: createScreen(
    () => import('./visitorDisplay/ModalOrganizationVisitCheckInNative'),
  ),
  ModalOrganizationVisitCheckOutNative: createScreen(
    () => import('./visitorDisplay/ModalOrganizationVisitCheckOutNative'),
  ),
  ModalOrganizationVisitHostSelectNative: createScreen(
    () => import('./visitorDisplay/ModalOrganizationVisitHostSelectNative'),
  ),
  ModalOrganizationVisitorsContactsLeaveNative: createScreen(
    () => import('./visitorDisplay/ModalOrganizationVisitorsContactsLeaveNative'),
  ),
  ModalOrganizationVisitorsRequestCreateNative: createScreen(
    () => import('./visitorDisplay/ModalOrganizationVisitorsRequestCreateNative'),
  ),
};

/** Kiosks by their name in `activeKiosk`. */
export const kiosks: Record<keyof KioskParameters, KioskDefinition> = {
  RootRoomDisplayNative: {
    name: 'PageRoomDisplayNative',
    page: createScreen(() => import('./roomDisplay/PageRoomDisplayNative')),
    modals: {},
  },
  RootVisitorDisplayNative: {
    name: 'PageVisitorDisplayNative',
    // Load all dialogs with the page: visitors couldn't recover from a dialog that fails to load, and the device is
    // signed in as an admin.
    page: createScreen(async () => {
      await Promise.all(Object.values(visitorDisplayModals).map(({ load }) => load?.()));
      return import('./visitorDisplay/PageVisitorDisplayNative');
    }),
    modals: visitorDisplayModals,
  },
};
