import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/visitors/all': createScreen(
    () => import('./pages/PageOrganizationVisitorsAll'),
    {},
  ),
  '/suite/organizations/:organizationId/visitors/contacts/:contactId': createScreen(
    () => import('./pages/PageOrganizationVisitorsContact'),
  ),
  '/suite/organizations/:organizationId/visitors/requests/:visitRequestId': createScreen(
    () => import('./pages/PageOrganizationVisitorsRequest'),
  ),
  '/suite/organizations/:organizationId/visitors/:visitId': createScreen(
    () => import('./pages/PageOrganizationVisitorsVisitMain'),
  ),
  '/suite/organizations/:organizationId/visitors': createScreen(
    () => import('./pages/PageOrganizationVisitorsMain'),
    {},
  ),
};

export const modals = {
  ModalOrganizationVisit: createScreen(() => import('./modals/ModalOrganizationVisit')),
  ModalOrganizationVisitCreate: createScreen(() => import('./modals/ModalOrganizationVisitCreate')),
  ModalOrganizationVisitEdit: createScreen(() => import('./modals/ModalOrganizationVisitEdit')),
};
