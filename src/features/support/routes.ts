import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/support/:ticketId': screen(
    () => import('./pages/PageOrganizationSupportTicketMain'),
  ),
  '/suite/organizations/:organizationId/support': screen(() => import('./pages/PageOrganizationSupportMain')),
};

export const modals = {
  ModalOrganizationSupportManagersUpdate: screen(() => import('./modals/ModalOrganizationSupportManagersUpdate')),
  ModalOrganizationSupportTicketCreate: screen(() => import('./modals/ModalOrganizationSupportTicketCreate')),
};
