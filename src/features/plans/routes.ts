import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';
import type { EditPlanAddonParameters, NewPlanAddonParameters } from './modals/ModalOrganizationPlanAddon';

export const modals = {
  ModalOrganizationCommunityCompanyPlanAssign: createScreen(
    () => import('./modals/ModalOrganizationCommunityCompanyPlan'),
  ),
  ModalOrganizationCommunityCompanyPlanEdit: createScreen(
    () => import('./modals/ModalOrganizationCommunityCompanyPlan'),
  ),
  ModalOrganizationCommunityUserPlanAssign: createScreen(() => import('./modals/ModalOrganizationCommunityUserPlan')),
  ModalOrganizationCommunityUserPlanEdit: createScreen(() => import('./modals/ModalOrganizationCommunityUserPlan')),
  ModalOrganizationPlanAddonCreate: createScreen<ModalProps<NewPlanAddonParameters>>(
    () => import('./modals/ModalOrganizationPlanAddon'),
  ),
  ModalOrganizationPlanAddonUpdate: createScreen<ModalProps<EditPlanAddonParameters>>(
    () => import('./modals/ModalOrganizationPlanAddon'),
  ),
  ModalOrganizationPlanCreate: createScreen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationPlan'),
  ),
  ModalOrganizationPlanEdit: createScreen<ModalProps<{ organization: Organization; plan: Plan }>>(
    () => import('./modals/ModalOrganizationPlan'),
  ),
  ModalOrganizationPlanSelect: createScreen(() => import('./modals/ModalOrganizationPlanSelect')),
  ModalOrganizationPlanSubscribe: createScreen(() => import('./modals/ModalOrganizationPlanSubscribe')),
};
