import { type ModalProps, screen } from '@/ui/navigation/screen';
import type { EventParameters } from './modals/ModalOrganizationEvent';

export const pages = {
  '/suite/organizations/:organizationId/events/ticket/:eventUserId': screen(
    () => import('./pages/PageOrganizationEventUserProfile'),
  ),
  '/suite/organizations/:organizationId/events/:eventId': screen(() => import('./pages/PageOrganizationEventDetails')),
  '/suite/organizations/:organizationId/events': screen(() => import('./pages/PageOrganizationEventsMain'), {}),
};

export const modals = {
  ModalOrganizationEventCreate: screen<ModalProps<Omit<EventParameters, 'event'>>>(
    () => import('./modals/ModalOrganizationEvent'),
  ),
  ModalOrganizationEventEdit: screen<ModalProps<Required<Pick<EventParameters, 'event' | 'organization'>>>>(
    () => import('./modals/ModalOrganizationEvent'),
  ),
  ModalOrganizationEventHostsAdd: screen(() => import('./modals/ModalOrganizationEventHostsAdd')),
  ModalOrganizationEventJoin: screen(() => import('./modals/ModalOrganizationEventJoin')),
  ModalOrganizationEventTicket: screen(() => import('./modals/ModalOrganizationEventTicket')),
};
