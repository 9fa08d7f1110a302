import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/membership/company/profile': placeholder(
    'PageOrganizationMembershipCompanyProfile',
  ),
  '/suite/organizations/:organizationId/membership/company/settings': placeholder(
    'PageOrganizationMembershipCompanySettings',
  ),
  '/suite/organizations/:organizationId/membership/company/transactions/credits': placeholder(
    'PageOrganizationMembershipCompanyTransactionsCredits',
  ),
  '/suite/organizations/:organizationId/membership/company/transactions/day_passes': placeholder(
    'PageOrganizationMembershipCompanyTransactionsDayPasses',
  ),
  '/suite/organizations/:organizationId/membership/company/transactions/money': placeholder(
    'PageOrganizationMembershipCompanyTransactionsMoney',
  ),
  '/suite/organizations/:organizationId/membership/member/credits': placeholder(
    'PageOrganizationMembershipUserCredits',
  ),
  '/suite/organizations/:organizationId/membership/member/day_passes': placeholder(
    'PageOrganizationMembershipUserDayPasses',
  ),
  '/suite/organizations/:organizationId/membership/member/plan': placeholder('PageOrganizationMembershipUserPlan'),
  '/suite/organizations/:organizationId/membership/member/payments': placeholder(
    'PageOrganizationMembershipUserPayments',
  ),
  '/suite/organizations/:organizationId/membership/member/printers': placeholder(
    'PageOrganizationMembershipPrintedPages',
  ),
  '/suite/organizations/:organizationId/membership/member/settings': placeholder(
    'PageOrganizationMembershipUserSettings',
  ),
  '/suite/organizations/:organizationId/membership/member/transactions/credits': placeholder(
    'PageOrganizationMembershipUserTransactionsCredits',
  ),
  '/suite/organizations/:organizationId/membership/member/transactions/day_passes': placeholder(
    'PageOrganizationMembershipUserTransactionsDayPasses',
  ),
  '/suite/organizations/:organizationId/membership/member/transactions/money': placeholder(
    'PageOrganizationMembershipUserTransactionsMoney',
  ),
  '/suite/organizations/:organizationId/membership/plans/:planId': screen(
    () => import('./pages/PageOrganizationMembershipPlanDetails'),
  ),
  '/suite/organizations/:organizationId/membership': placeholder('PageOrganizationMembershipMain'),
};
