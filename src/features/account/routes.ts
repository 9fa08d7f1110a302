import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/account': screen(() => import('./pages/PageAccountMain')),
  '/suite/account/benefit_applications': screen(() => import('./pages/PageAccountBenefitApplications')),
  '/suite/account/desk_bookings': screen(() => import('./pages/PageAccountDeskBookings')),
  '/suite/account/event_passes': screen(() => import('./pages/PageAccountEventPasses')),
  '/suite/account/security': screen(() => import('./pages/PageAccountPrivacyAndSecurity')),
  '/suite/account/room_bookings': screen(() => import('./pages/PageAccountRoomBookings')),
  '/suite/account/orders': screen(() => import('./pages/PageAccountServiceApplications')),
};

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountEmailEdit: screen(() => import('./modals/ModalAccountEmailEdit')),
  ModalAccountPrivacy: screen(() => import('./modals/ModalAccountPrivacy')),
  ModalAccountEdit: screen(() => import('./modals/ModalAccountEdit')),
};
