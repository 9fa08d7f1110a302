import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Organization } from '@/data/records/organization';
import { type ModalProps, screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/benefits/applications': screen(
    () => import('./pages/PageOrganizationBenefitApplications'),
  ),
  '/suite/organizations/:organizationId/benefits/benefit/:benefitId': screen(
    () => import('./pages/PageOrganizationBenefitDetails'),
  ),
  '/suite/organizations/:organizationId/benefits/:benefitCategoryId': screen(
    () => import('./pages/PageOrganizationBenefitCategoryMain'),
    {},
  ),
  '/suite/organizations/:organizationId/benefits': screen(() => import('./pages/PageOrganizationBenefitsMain'), {}),
};

export const modals = {
  ModalOrganizationBenefitApplication: screen(() => import('./modals/ModalOrganizationBenefitApplication')),
  ModalOrganizationBenefitApply: screen(() => import('./modals/ModalOrganizationBenefitApply')),
  ModalOrganizationBenefitCategoryCreate: screen<ModalProps<{ organizationId: string }>>(
    () => import('./modals/ModalOrganizationBenefitCategory'),
  ),
  ModalOrganizationBenefitCategoryEdit: screen<ModalProps<{ benefitCategory: BenefitCategory }>>(
    () => import('./modals/ModalOrganizationBenefitCategory'),
  ),
  ModalOrganizationBenefitCreate: screen<ModalProps<{ organization: Organization; categoryId?: string }>>(
    () => import('./modals/ModalOrganizationBenefit'),
  ),
  ModalOrganizationBenefitEdit: screen<ModalProps<{ organization: Organization; benefit: Benefit }>>(
    () => import('./modals/ModalOrganizationBenefit'),
  ),
};
