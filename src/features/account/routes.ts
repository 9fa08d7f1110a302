import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/account': createScreen(() => import('./pages/PageAccountMain')),
  '/suite/account/benefit_applications': createScreen(() => import('./pages/PageAccountBenefitApplications')),
  '/suite/account/desk_bookings': createScreen(() => import('./pages/PageAccountDeskBookings')),
  '/suite/account/event_passes': createScreen(() => import('./pages/PageAccountEventPasses')),
  '/suite/account/security': createScreen(() => import('./pages/PageAccountPrivacyAndSecurity')),
  '/suite/account/room_bookings': createScreen(() => import('./pages/PageAccountRoomBookings')),
  '/suite/account/orders': createScreen(() => import('./pages/PageAccountServiceApplications')),
};

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountEmailEdit: createScreen(() => import('./modals/ModalAccountEmailEdit')),
  ModalAccountPrivacy: createScreen(() => import('./modals/ModalAccountPrivacy')),
  ModalAccountEdit: createScreen(() => import('./modals/ModalAccountEdit')),
};
