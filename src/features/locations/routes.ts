import type { Guide } from '@/data/records/guide';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';
import type { NewGuideParameters } from './modals/ModalOrganizationGuide';
import PageOrganizationsMain from './pages/PageOrganizationsMain';

export const pages = {
  // Not lazy-loaded, because the app starts with this page.
  '/suite/organizations': { component: PageOrganizationsMain, options: {} },
  '/suite/organizations/:organizationId/information/guide/:guideId': createScreen(
    () => import('./pages/PageOrganizationInformationGuideMain'),
    {},
  ),
  '/suite/organizations/:organizationId/information': createScreen(
    () => import('./pages/PageOrganizationInformationMain'),
  ),
};

export const modals = {
  ModalOrganizationGuideCreate: createScreen<ModalProps<NewGuideParameters>>(
    () => import('./modals/ModalOrganizationGuide'),
  ),
  ModalOrganizationGuideUpdate: createScreen<ModalProps<{ organizationId: string; guide: Guide }>>(
    () => import('./modals/ModalOrganizationGuide'),
  ),
  ModalOrganizationInformationPolicyDetails: createScreen(
    () => import('./modals/ModalOrganizationInformationPolicyDetails'),
    {},
  ),
  ModalOrganizationInformationUpdate: createScreen(() => import('./modals/ModalOrganizationInformationUpdate')),
  ModalOrganizationMembershipRequestUpdate: createScreen(
    () => import('./modals/ModalOrganizationMembershipRequestUpdate'),
  ),
};
