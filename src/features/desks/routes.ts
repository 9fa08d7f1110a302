import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/desks/booking/:deskBookingId': placeholder(
    'PageOrganizationDeskBookingDetails',
  ),
  '/suite/organizations/:organizationId/desks/:deskId': placeholder('PageOrganizationDeskMain'),
  '/suite/organizations/:organizationId/desks': placeholder('PageOrganizationDesksMain', {}),
};

export const modals = {
  ModalDeskBookings: placeholder('ModalDeskBookings'),
  ModalOrganizationDeskBookingCreate: placeholder('ModalOrganizationDeskBookingCreate'),
  ModalOrganizationDeskBookingEdit: placeholder('ModalOrganizationDeskBookingEdit'),
  ModalOrganizationDeskCreate: placeholder('ModalOrganizationDeskCreate'),
  ModalOrganizationDeskDetails: placeholder('ModalOrganizationDeskDetails'),
  ModalOrganizationDeskEdit: placeholder('ModalOrganizationDeskEdit'),
};
