import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/events/ticket/:eventUserId': placeholder('PageOrganizationEventUserProfile'),
  '/suite/organizations/:organizationId/events/:eventId': placeholder('PageOrganizationEventDetails'),
  '/suite/organizations/:organizationId/events': screen(() => import('./pages/PageOrganizationEventsMain'), {}),
};

export const modals = {
  ModalOrganizationEventCreate: placeholder('ModalOrganizationEventCreate'),
  ModalOrganizationEventEdit: placeholder('ModalOrganizationEventEdit'),
  ModalOrganizationEventHostsAdd: placeholder('ModalOrganizationEventHostsAdd'),
  ModalOrganizationEventJoin: placeholder('ModalOrganizationEventJoin'),
  ModalOrganizationEventTicket: placeholder('ModalOrganizationEventTicket'),
};
