import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/support/:ticketId': placeholder('PageOrganizationSupportTicketMain'),
  '/suite/organizations/:organizationId/support': placeholder('PageOrganizationSupportMain'),
};

export const modals = {
  ModalOrganizationSupportManagersUpdate: placeholder('ModalOrganizationSupportManagersUpdate'),
  ModalOrganizationSupportTicketCreate: placeholder('ModalOrganizationSupportTicketCreate'),
};
