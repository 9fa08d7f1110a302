import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';
import PageOrganizationsMain from './pages/PageOrganizationsMain';

export const pages = {
  // The app starts with this page: there is no later moment to load it in.
  '/suite/organizations': { component: PageOrganizationsMain, options: {} },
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
