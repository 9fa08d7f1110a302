import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/events/ticket/:eventUserId': placeholder('PageOrganizationEventUserProfile'),
  '/suite/organizations/:organizationId/events/:eventId': placeholder('PageOrganizationEventDetails'),
  '/suite/organizations/:organizationId/events': placeholder('PageOrganizationEventsMain', {}),
};

export const modals = {
  ModalOrganizationEventCreate: placeholder('ModalOrganizationEventCreate'),
  ModalOrganizationEventEdit: placeholder('ModalOrganizationEventEdit'),
  ModalOrganizationEventHostsAdd: placeholder('ModalOrganizationEventHostsAdd'),
  ModalOrganizationEventJoin: placeholder('ModalOrganizationEventJoin'),
  ModalOrganizationEventTicket: placeholder('ModalOrganizationEventTicket'),
};
