import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/account': placeholder('PageAccountMain'),
  '/suite/account/benefit_applications': placeholder('PageAccountBenefitApplications'),
  '/suite/account/desk_bookings': placeholder('PageAccountDeskBookings'),
  '/suite/account/event_passes': placeholder('PageAccountEventPasses'),
  '/suite/account/security': placeholder('PageAccountPrivacyAndSecurity'),
  '/suite/account/room_bookings': placeholder('PageAccountRoomBookings'),
  '/suite/account/orders': placeholder('PageAccountServiceApplications'),
};

/** Modal screens above the pages of this tab only: they stay open when the session ends. */
export const tabModals = {
  ModalAccountEmailEdit: placeholder('ModalAccountEmailEdit'),
  ModalAccountPrivacy: placeholder('ModalAccountPrivacy'),
  ModalAccountEdit: placeholder('ModalAccountEdit'),
};
