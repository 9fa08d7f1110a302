import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import { type ModalProps, screen } from '@/ui/navigation/screen';
import type { PlanAddonCreateParameters, PlanAddonUpdateParameters } from './modals/ModalOrganizationPlanAddon';

export const modals = {
  ModalOrganizationCommunityCompanyPlanAssign: screen(() => import('./modals/ModalOrganizationCommunityCompanyPlan')),
  ModalOrganizationCommunityCompanyPlanEdit: screen(() => import('./modals/ModalOrganizationCommunityCompanyPlan')),
  ModalOrganizationCommunityUserPlanAssign: screen(() => import('./modals/ModalOrganizationCommunityUserPlan')),
  ModalOrganizationCommunityUserPlanEdit: screen(() => import('./modals/ModalOrganizationCommunityUserPlan')),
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
  ModalOrganizationPlanSubscribe: screen(() => import('./modals/ModalOrganizationPlanSubscribe')),
};
