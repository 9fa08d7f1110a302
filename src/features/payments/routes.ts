import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { type ModalProps, screen } from '@/ui/navigation/screen';

/*
 * The balances and payments of companies and members, as they see them themselves and as administrators do.
 */
const transactions = screen(() => import('./pages/PageTransactions'));
const balance = screen(() => import('./pages/PageBalance'));
const balanceManagement = screen(() => import('./pages/PageBalanceManagement'));
const payments = screen(() => import('./pages/PagePayments'));

export const pages = {
  '/suite/organizations/:organizationId/community/companies/:companyId/credits': balanceManagement,
  '/suite/organizations/:organizationId/community/companies/:companyId/day_passes': balanceManagement,
  '/suite/organizations/:organizationId/community/companies/:companyId/payments': payments,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/credits': transactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/day_passes': transactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/money': transactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/credits': balanceManagement,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/day_passes': balanceManagement,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/payments': payments,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/credits': transactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/day_passes': transactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/money': transactions,
  '/suite/organizations/:organizationId/membership/company/credits': balance,
  '/suite/organizations/:organizationId/membership/company/day_passes': balance,
  '/suite/organizations/:organizationId/membership/company/payments': payments,
  '/suite/organizations/:organizationId/membership/company/transactions/credits': transactions,
  '/suite/organizations/:organizationId/membership/company/transactions/day_passes': transactions,
  '/suite/organizations/:organizationId/membership/company/transactions/money': transactions,
  '/suite/organizations/:organizationId/membership/member/credits': balance,
  '/suite/organizations/:organizationId/membership/member/day_passes': balance,
  '/suite/organizations/:organizationId/membership/member/payments': payments,
  '/suite/organizations/:organizationId/membership/member/transactions/credits': transactions,
  '/suite/organizations/:organizationId/membership/member/transactions/day_passes': transactions,
  '/suite/organizations/:organizationId/membership/member/transactions/money': transactions,
};

const balanceChange = screen(() => import('./modals/ModalOrganizationCommunityBalance'));

export const modals = {
  ModalOrganizationCommunityCreditsCharge: balanceChange,
  ModalOrganizationCommunityCreditsGive: balanceChange,
  ModalOrganizationCommunityDayPassesCharge: balanceChange,
  ModalOrganizationCommunityDayPassesGive: balanceChange,
  ModalOrganizationCreditOptionCreate: screen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationCreditOption'),
  ),
  ModalOrganizationCreditOptionEdit: screen<ModalProps<{ creditOption: CreditOption; organization: Organization }>>(
    () => import('./modals/ModalOrganizationCreditOption'),
  ),
  ModalOrganizationCreditOptionPurchase: screen(() => import('./modals/ModalOrganizationCreditOptionPurchase')),
  ModalOrganizationTransaction: screen(() => import('./modals/ModalOrganizationTransaction')),
  ModalPaymentMethodEdit: screen(() => import('./modals/ModalPaymentMethodEdit')),
};
