import { placeholder } from '@/ui/navigation/placeholder';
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
  '/suite/organizations/:organizationId/community/companies/:companyId/credits': placeholder(
    'PageOrganizationCommunityCompanyCredits',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/day_passes': placeholder(
    'PageOrganizationCommunityCompanyDayPasses',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/payments': placeholder(
    'PageOrganizationCommunityCompanyPayments',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/credits': placeholder(
    'PageOrganizationCommunityCompanyTransactionsCredits',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/day_passes': placeholder(
    'PageOrganizationCommunityCompanyTransactionsDayPasses',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/money': placeholder(
    'PageOrganizationCommunityCompanyTransactionsMoney',
  ),
  '/suite/organizations/:organizationId/community/companies/:companyId': placeholder(
    'PageOrganizationCommunityCompanyMain',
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
  '/suite/organizations/:organizationId/membership/company/credits': placeholder(
    'PageOrganizationMembershipCompanyCredits',
  ),
  '/suite/organizations/:organizationId/membership/company/day_passes': placeholder(
    'PageOrganizationMembershipCompanyDayPasses',
  ),
  '/suite/organizations/:organizationId/membership/company/plan': placeholder('PageOrganizationMembershipCompanyPlan'),
  '/suite/organizations/:organizationId/membership/company/payments': placeholder(
    'PageOrganizationMembershipCompanyPayments',
  ),
};

export const modals = {
  ModalOrganizationBillItemCreate: screen(() => import('./modals/ModalOrganizationBillItemCreate')),
  ModalOrganizationBillItemDetails: screen(() => import('./modals/ModalOrganizationBillItemDetails')),
  ModalOrganizationBillItemEdit: screen(() => import('./modals/ModalOrganizationBillItemEdit')),
};
