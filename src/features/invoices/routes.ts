import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/community/bills/:billId': placeholder('PageOrganizationCommunityBillMain'),
  '/suite/organizations/:organizationId/community/companies/:companyId/bills': placeholder(
    'PageOrganizationCommunityCompanyBills',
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
  '/suite/organizations/:organizationId/membership/bills/:billId': placeholder('PageOrganizationMembershipBillMain'),
  '/suite/organizations/:organizationId/membership/company/bills': placeholder(
    'PageOrganizationMembershipCompanyBillsMain',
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
  ModalOrganizationBillItemCreate: placeholder('ModalOrganizationBillItemCreate'),
  ModalOrganizationBillItemDetails: screen(() => import('./modals/ModalOrganizationBillItemDetails')),
  ModalOrganizationBillItemEdit: placeholder('ModalOrganizationBillItemEdit'),
};
