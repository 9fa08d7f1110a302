import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/community/bills/:billId': screen(
    () => import('./pages/PageOrganizationCommunityBillMain'),
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/bills': screen(
    () => import('./pages/PageOrganizationCommunityCompanyBills'),
  ),
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/bills': screen(
    () => import('./pages/PageOrganizationCommunityUserBills'),
  ),
  '/suite/organizations/:organizationId/membership/bills/:billId': screen(
    () => import('./pages/PageOrganizationMembershipBillMain'),
  ),
  '/suite/organizations/:organizationId/membership/member/bills': screen(
    () => import('./pages/PageOrganizationMembershipUserBillsMain'),
  ),
  '/suite/organizations/:organizationId/membership/company/bills': screen(
    () => import('./pages/PageOrganizationMembershipCompanyBillsMain'),
  ),
};

export const modals = {
  ModalOrganizationBillItemCreate: screen(() => import('./modals/ModalOrganizationBillItemCreate')),
  ModalOrganizationBillItemDetails: screen(() => import('./modals/ModalOrganizationBillItemDetails')),
  ModalOrganizationBillItemEdit: screen(() => import('./modals/ModalOrganizationBillItemEdit')),
};
