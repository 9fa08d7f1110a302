import { createScreen } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/community/bills/:billId': createScreen(
    () => import('./pages/PageOrganizationCommunityBillMain'),
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/bills': createScreen(
    () => import('./pages/PageOrganizationCommunityCompanyBills'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/bills': createScreen(
    () => import('./pages/PageOrganizationCommunityUserBills'),
  ),
  '/suite/organizations/:organizationId/membership/bills/:billId': createScreen(
    () => import('./pages/PageOrganizationMembershipBillMain'),
  ),
  '/suite/organizations/:organizationId/membership/member/bills': createScreen(
    () => import('./pages/PageOrganizationMembershipUserBillsMain'),
  ),
  '/suite/organizations/:organizationId/membership/company/bills': createScreen(
    () => import('./pages/PageOrganizationMembershipCompanyBillsMain'),
  ),
};

export const modals = {
  ModalOrganizationBillItemCreate: createScreen(() => import('./modals/ModalOrganizationBillItemCreate')),
  ModalOrganizationBillItemDetails: createScreen(() => import('./modals/ModalOrganizationBillItemDetails')),
  ModalOrganizationBillItemEdit: createScreen(() => import('./modals/ModalOrganizationBillItemEdit')),
};
