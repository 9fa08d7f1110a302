import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/benefits/applications': placeholder('PageOrganizationBenefitApplications'),
  '/suite/organizations/:organizationId/benefits/benefit/:benefitId': placeholder('PageOrganizationBenefitDetails'),
  '/suite/organizations/:organizationId/benefits/:benefitCategoryId': placeholder(
    'PageOrganizationBenefitCategoryMain',
    {},
  ),
  '/suite/organizations/:organizationId/benefits': placeholder('PageOrganizationBenefitsMain', {}),
};

export const modals = {
  ModalOrganizationBenefitApplication: placeholder('ModalOrganizationBenefitApplication'),
  ModalOrganizationBenefitApply: placeholder('ModalOrganizationBenefitApply'),
  ModalOrganizationBenefitCategoryCreate: placeholder('ModalOrganizationBenefitCategoryCreate'),
  ModalOrganizationBenefitCategoryEdit: placeholder('ModalOrganizationBenefitCategoryEdit'),
  ModalOrganizationBenefitCreate: placeholder('ModalOrganizationBenefitCreate'),
  ModalOrganizationBenefitEdit: placeholder('ModalOrganizationBenefitEdit'),
};
