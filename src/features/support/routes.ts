import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/support/:ticketId': createScreen(
    () => import('./pages/PageOrganizationSupportTicketMain'),
  ),
  '/suite/organizations/:organizationId/support': createScreen(() => import('./pages/PageOrganizationSupportMain')),
};

export const modals = {
  ModalOrganizationSupportManagersUpdate: createScreen(() => import('./modals/ModalOrganizationSupportManagersUpdate')),
  ModalOrganizationSupportTicketCreate: createScreen(() => import('./modals/ModalOrganizationSupportTicketCreate')),
};
