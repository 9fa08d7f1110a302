import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';
import type { EventParameters } from './modals/ModalOrganizationEvent';

export const pages = {
  '/suite/organizations/:organizationId/events/ticket/:eventUserId': createScreen(
    () => import('./pages/PageOrganizationEventUserProfile'),
  ),
  '/suite/organizations/:organizationId/events/:eventId': createScreen(
    () => import('./pages/PageOrganizationEventDetails'),
  ),
  '/suite/organizations/:organizationId/events': createScreen(() => import('./pages/PageOrganizationEventsMain'), {}),
};

export const modals = {
  ModalOrganizationEventCreate: createScreen<ModalProps<Omit<EventParameters, 'event'>>>(
    () => import('./modals/ModalOrganizationEvent'),
  ),
  ModalOrganizationEventEdit: createScreen<ModalProps<EventParameters & Required<Pick<EventParameters, 'event'>>>>(
    () => import('./modals/ModalOrganizationEvent'),
  ),
  ModalOrganizationEventHostsAdd: createScreen(() => import('./modals/ModalOrganizationEventHostsAdd')),
  ModalOrganizationEventJoin: createScreen(() => import('./modals/ModalOrganizationEventJoin')),
  ModalOrganizationEventTicket: createScreen(() => import('./modals/ModalOrganizationEventTicket')),
};
