import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Organization } from '@/data/records/organization';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/benefits/applications': createScreen(
    () => import('./pages/PageOrganizationBenefitApplications'),
  ),
  '/suite/organizations/:organizationId/benefits/benefit/:benefitId': createScreen(
    () => import('./pages/PageOrganizationBenefitDetails'),
  ),
  '/suite/organizations/:organizationId/benefits/:benefitCategoryId': createScreen(
    () => import('./pages/PageOrganizationBenefitCategoryMain'),
    {},
  ),
  '/suite/organizations/:organizationId/benefits': createScreen(
    () => import('./pages/PageOrganizationBenefitsMain'),
    {},
  ),
};

export const modals = {
  ModalOrganizationBenefitApplication: createScreen(() => import('./modals/ModalOrganizationBenefitApplication')),
  ModalOrganizationBenefitApply: createScreen(() => import('./modals/ModalOrganizationBenefitApply')),
  ModalOrganizationBenefitCategoryCreate: createScreen<ModalProps<{ organizationId: string }>>(
    () => import('./modals/ModalOrganizationBenefitCategory'),
  ),
  ModalOrganizationBenefitCategoryEdit: createScreen<ModalProps<{ benefitCategory: BenefitCategory }>>(
    () => import('./modals/ModalOrganizationBenefitCategory'),
  ),
  ModalOrganizationBenefitCreate: createScreen<ModalProps<{ organization: Organization; categoryId?: string }>>(
    () => import('./modals/ModalOrganizationBenefit'),
  ),
  ModalOrganizationBenefitEdit: createScreen<ModalProps<{ organization: Organization; benefit: Benefit }>>(
    () => import('./modals/ModalOrganizationBenefit'),
  ),
};
