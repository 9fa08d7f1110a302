import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/visitors/all': placeholder('PageOrganizationVisitorsAll', {}),
  '/suite/organizations/:organizationId/visitors/contacts/:contactId': placeholder('PageOrganizationVisitorsContact'),
  '/suite/organizations/:organizationId/visitors/requests/:visitRequestId': placeholder(
    'PageOrganizationVisitorsRequest',
  ),
  '/suite/organizations/:organizationId/visitors/:visitId': placeholder('PageOrganizationVisitorsVisitMain'),
  '/suite/organizations/:organizationId/visitors': placeholder('PageOrganizationVisitorsMain', {}),
};

export const modals = {
  ModalOrganizationVisit: placeholder('ModalOrganizationVisit'),
  ModalOrganizationVisitCreate: placeholder('ModalOrganizationVisitCreate'),
  ModalOrganizationVisitEdit: placeholder('ModalOrganizationVisitEdit'),
};
