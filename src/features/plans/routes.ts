import { placeholder } from '@/ui/navigation/placeholder';

export const modals = {
  ModalOrganizationCommunityCompanyPlanAssign: placeholder('ModalOrganizationCommunityCompanyPlanAssign'),
  ModalOrganizationCommunityCompanyPlanEdit: placeholder('ModalOrganizationCommunityCompanyPlanEdit'),
  ModalOrganizationCommunityUserPlanAssign: placeholder('ModalOrganizationCommunityUserPlanAssign'),
  ModalOrganizationCommunityUserPlanEdit: placeholder('ModalOrganizationCommunityUserPlanEdit'),
  ModalOrganizationPlanAddonCreate: placeholder('ModalOrganizationPlanAddonCreate'),
  ModalOrganizationPlanAddonUpdate: placeholder('ModalOrganizationPlanAddonUpdate'),
  ModalOrganizationPlanCreate: placeholder('ModalOrganizationPlanCreate'),
  ModalOrganizationPlanEdit: placeholder('ModalOrganizationPlanEdit'),
  ModalOrganizationPlanSelect: placeholder('ModalOrganizationPlanSelect'),
  ModalOrganizationPlanSubscribe: placeholder('ModalOrganizationPlanSubscribe'),
};
