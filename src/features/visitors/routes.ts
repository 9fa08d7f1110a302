import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/visitors/all': screen(() => import('./pages/PageOrganizationVisitorsAll'), {}),
  '/suite/organizations/:organizationId/visitors/contacts/:contactId': screen(
    () => import('./pages/PageOrganizationVisitorsContact'),
  ),
  '/suite/organizations/:organizationId/visitors/requests/:visitRequestId': screen(
    () => import('./pages/PageOrganizationVisitorsRequest'),
  ),
  '/suite/organizations/:organizationId/visitors/:visitId': screen(
    () => import('./pages/PageOrganizationVisitorsVisitMain'),
  ),
  '/suite/organizations/:organizationId/visitors': screen(() => import('./pages/PageOrganizationVisitorsMain'), {}),
};

export const modals = {
  ModalOrganizationVisit: screen(() => import('./modals/ModalOrganizationVisit')),
  ModalOrganizationVisitCreate: screen(() => import('./modals/ModalOrganizationVisitCreate')),
  ModalOrganizationVisitEdit: screen(() => import('./modals/ModalOrganizationVisitEdit')),
};
