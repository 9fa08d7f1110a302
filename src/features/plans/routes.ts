import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import { placeholder } from '@/ui/navigation/placeholder';
import { type ModalProps, screen } from '@/ui/navigation/screen';
import type { PlanAddonCreateParameters, PlanAddonUpdateParameters } from './modals/ModalOrganizationPlanAddon';

export const modals = {
  ModalOrganizationCommunityCompanyPlanAssign: placeholder('ModalOrganizationCommunityCompanyPlanAssign'),
  ModalOrganizationCommunityCompanyPlanEdit: placeholder('ModalOrganizationCommunityCompanyPlanEdit'),
  ModalOrganizationCommunityUserPlanAssign: placeholder('ModalOrganizationCommunityUserPlanAssign'),
  ModalOrganizationCommunityUserPlanEdit: placeholder('ModalOrganizationCommunityUserPlanEdit'),
  ModalOrganizationPlanAddonCreate: screen<ModalProps<PlanAddonCreateParameters>>(
    () => import('./modals/ModalOrganizationPlanAddon'),
  ),
  ModalOrganizationPlanAddonUpdate: screen<ModalProps<PlanAddonUpdateParameters>>(
    () => import('./modals/ModalOrganizationPlanAddon'),
  ),
  ModalOrganizationPlanCreate: screen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationPlan'),
  ),
  ModalOrganizationPlanEdit: screen<ModalProps<{ organization: Organization; plan: Plan }>>(
    () => import('./modals/ModalOrganizationPlan'),
  ),
  ModalOrganizationPlanSelect: screen(() => import('./modals/ModalOrganizationPlanSelect')),
  ModalOrganizationPlanSubscribe: placeholder('ModalOrganizationPlanSubscribe'),
};
