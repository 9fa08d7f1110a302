import type { KioskParameters } from '@/ui/navigation/rootChoice';
import { type Screen, screen } from '@/ui/navigation/screen';

/** What a device shows that does nothing else. */
interface Kiosk {
  /** The name and the screen of the page that is always there. */
  name: string;
  page: Screen<never>;
  /** The screens that open above it. */
  modals: Record<string, Screen<never>>;
}

export const visitorDisplayModals = {
  ModalOrganizationVisitCheckInNative: screen(() => import('./visitorDisplay/ModalOrganizationVisitCheckInNative')),
  ModalOrganizationVisitCheckOutNative: screen(() => import('./visitorDisplay/ModalOrganizationVisitCheckOutNative')),
  ModalOrganizationVisitHostSelectNative: screen(
    () => import('./visitorDisplay/ModalOrganizationVisitHostSelectNative'),
  ),
  ModalOrganizationVisitorsContactsLeaveNative: screen(
    () => import('./visitorDisplay/ModalOrganizationVisitorsContactsLeaveNative'),
  ),
  ModalOrganizationVisitorsRequestCreateNative: screen(
    () => import('./visitorDisplay/ModalOrganizationVisitorsRequestCreateNative'),
  ),
};

/** By the name in `rootChoice`. */
export const kiosks: Record<keyof KioskParameters, Kiosk> = {
  RootRoomDisplayNative: {
    name: 'PageRoomDisplayNative',
    page: screen(() => import('./roomDisplay/PageRoomDisplayNative')),
    modals: {},
  },
  RootVisitorDisplayNative: {
    name: 'PageVisitorDisplayNative',
    // Nobody who stands before it could mend a dialog that is missing, and the app behind it is an administrator's.
    page: screen(async () => {
      await Promise.all(Object.values(visitorDisplayModals).map(({ load }) => load?.()));
      return import('./visitorDisplay/PageVisitorDisplayNative');
    }),
    modals: visitorDisplayModals,
  },
};
