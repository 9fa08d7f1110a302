import type { KioskParameters } from '@/ui/navigation/activeKiosk';
import { createScreen, type ScreenDefinition } from '@/ui/navigation/createScreen';

/** What a device shows that does nothing else. */
interface KioskDefinition {
  /** The name and the screen of the page that is always there. */
  name: string;
  page: ScreenDefinition<never>;
  /** The screens that open above it. */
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

/** By the name in `activeKiosk`. */
export const kiosks: Record<keyof KioskParameters, KioskDefinition> = {
  RootRoomDisplayNative: {
    name: 'PageRoomDisplayNative',
    page: createScreen(() => import('./roomDisplay/PageRoomDisplayNative')),
    modals: {},
  },
  RootVisitorDisplayNative: {
    name: 'PageVisitorDisplayNative',
    // Nobody who stands before it could mend a dialog that is missing, and the app behind it is an administrator's.
    page: createScreen(async () => {
      await Promise.all(Object.values(visitorDisplayModals).map(({ load }) => load?.()));
      return import('./visitorDisplay/PageVisitorDisplayNative');
    }),
    modals: visitorDisplayModals,
  },
};
