import type { Guide } from '@/data/records/guide';
import { type ModalProps, screen } from '@/ui/navigation/screen';
import type { NewGuide } from './modals/ModalOrganizationGuide';
import PageOrganizationsMain from './pages/PageOrganizationsMain';

export const pages = {
  // The app starts with this page: there is no later moment to load it in.
  '/suite/organizations': { component: PageOrganizationsMain, options: {} },
  '/suite/organizations/:organizationId/access': screen(() => import('./pages/PageOrganizationAccessKisi'), {}),
  '/suite/organizations/:organizationId/information/guide/:guideId': screen(
    () => import('./pages/PageOrganizationInformationGuideMain'),
    {},
  ),
  '/suite/organizations/:organizationId/information': screen(() => import('./pages/PageOrganizationInformationMain')),
};

export const modals = {
  ModalOrganizationGuideCreate: screen<ModalProps<NewGuide>>(() => import('./modals/ModalOrganizationGuide')),
  ModalOrganizationGuideUpdate: screen<ModalProps<{ organizationId: string; guide: Guide }>>(
    () => import('./modals/ModalOrganizationGuide'),
  ),
  ModalOrganizationInformationPolicyDetails: screen(
    () => import('./modals/ModalOrganizationInformationPolicyDetails'),
    {},
  ),
  ModalOrganizationInformationUpdate: screen(() => import('./modals/ModalOrganizationInformationUpdate')),
  ModalOrganizationMembershipRequestUpdate: screen(() => import('./modals/ModalOrganizationMembershipRequestUpdate')),
};
