import type { Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { type ModalProps, screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/desks/booking/:deskBookingId': screen(
    () => import('./pages/PageOrganizationDeskBookingDetails'),
  ),
  '/suite/organizations/:organizationId/desks/:deskId': screen(() => import('./pages/PageOrganizationDeskMain')),
  '/suite/organizations/:organizationId/desks': screen(() => import('./pages/PageOrganizationDesksMain'), {}),
};

export const modals = {
  ModalDeskBookings: screen(() => import('./modals/ModalDeskBookings')),
  ModalOrganizationDeskBookingCreate: screen(() => import('./modals/ModalOrganizationDeskBookingCreate')),
  ModalOrganizationDeskBookingEdit: screen(() => import('./modals/ModalOrganizationDeskBookingEdit')),
  ModalOrganizationDeskCreate: screen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationDesk'),
  ),
  ModalOrganizationDeskDetails: screen(() => import('./modals/ModalOrganizationDeskDetails')),
  ModalOrganizationDeskEdit: screen<ModalProps<{ desk: Desk; organization: Organization }>>(
    () => import('./modals/ModalOrganizationDesk'),
  ),
};
