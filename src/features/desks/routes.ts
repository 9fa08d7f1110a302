import type { Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/desks/booking/:deskBookingId': createScreen(
    () => import('./pages/PageOrganizationDeskBookingDetails'),
  ),
  '/suite/organizations/:organizationId/desks/:deskId': createScreen(() => import('./pages/PageOrganizationDeskMain')),
  '/suite/organizations/:organizationId/desks': createScreen(() => import('./pages/PageOrganizationDesksMain'), {}),
};

export const modals = {
  ModalDeskBookings: createScreen(() => import('./modals/ModalDeskBookings')),
  ModalOrganizationDeskBookingCreate: createScreen(() => import('./modals/ModalOrganizationDeskBookingCreate')),
  ModalOrganizationDeskBookingEdit: createScreen(() => import('./modals/ModalOrganizationDeskBookingEdit')),
  ModalOrganizationDeskCreate: createScreen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationDesk'),
  ),
  ModalOrganizationDeskDetails: createScreen(() => import('./modals/ModalOrganizationDeskDetails')),
  ModalOrganizationDeskEdit: createScreen<ModalProps<{ desk: Desk; organization: Organization }>>(
    () => import('./modals/ModalOrganizationDesk'),
  ),
};
