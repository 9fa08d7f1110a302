import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations': screen(() => import('./pages/PageOrganizationsMain'), {}),
  '/suite/organizations/:organizationId/access': screen(() => import('./pages/PageOrganizationAccessKisi'), {}),
  '/suite/organizations/:organizationId/information/guide/:guideId': placeholder(
    'PageOrganizationInformationGuideMain',
    {},
  ),
  '/suite/organizations/:organizationId/information': placeholder('PageOrganizationInformationMain'),
};

export const modals = {
  ModalOrganizationGuideCreate: placeholder('ModalOrganizationGuideCreate'),
  ModalOrganizationGuideUpdate: placeholder('ModalOrganizationGuideUpdate'),
  ModalOrganizationInformationPolicyDetails: placeholder('ModalOrganizationInformationPolicyDetails', {}),
  ModalOrganizationInformationUpdate: placeholder('ModalOrganizationInformationUpdate'),
  ModalOrganizationMembershipRequestUpdate: screen(() => import('./modals/ModalOrganizationMembershipRequestUpdate')),
};
