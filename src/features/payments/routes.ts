import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { createScreen, createScreenWithProps, type ModalProps } from '@/ui/navigation/createScreen';
import type { PayerKind } from './frames/PayerLoadGate';

const createBalancePage = (owner: PayerKind, subject: 'credits' | 'day_passes') =>
  createScreenWithProps(() => import('./pages/PageBalance'), { owner, subject });
const createBalanceManagementPage = (owner: PayerKind, subject: 'credits' | 'day_passes') =>
  createScreenWithProps(() => import('./pages/PageBalanceManagement'), { owner, subject });
const createTransactionsPage = (owner: PayerKind, subject: 'credits' | 'day_passes' | 'money') =>
  createScreenWithProps(() => import('./pages/PageTransactions'), { owner, subject });

/** Creates the pages about the balances and payments of a company or member. */
const createPayerScreens = <Balance>(
  owner: PayerKind,
  createBalance: (owner: PayerKind, subject: 'credits' | 'day_passes') => Balance,
) => ({
  credits: createBalance(owner, 'credits'),
  dayPasses: createBalance(owner, 'day_passes'),
  payments: createScreenWithProps(() => import('./pages/PagePayments'), { owner }),
  creditTransactions: createTransactionsPage(owner, 'credits'),
  dayPassTransactions: createTransactionsPage(owner, 'day_passes'),
  moneyTransactions: createTransactionsPage(owner, 'money'),
});
const companyPages = createPayerScreens('company', createBalanceManagementPage);
const memberPages = createPayerScreens('member', createBalanceManagementPage);
const ownCompanyPages = createPayerScreens('ownCompany', createBalancePage);
const ownPages = createPayerScreens('own', createBalancePage);

export const pages = {
  '/suite/organizations/:organizationId/community/companies/:companyId/credits': companyPages.credits,
  '/suite/organizations/:organizationId/community/companies/:companyId/day_passes': companyPages.dayPasses,
  '/suite/organizations/:organizationId/community/companies/:companyId/payments': companyPages.payments,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/credits':
    companyPages.creditTransactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/day_passes':
    companyPages.dayPassTransactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/money':
    companyPages.moneyTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/credits': memberPages.credits,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/day_passes': memberPages.dayPasses,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/payments': memberPages.payments,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/credits':
    memberPages.creditTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/day_passes':
    memberPages.dayPassTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/money':
    memberPages.moneyTransactions,
  '/suite/organizations/:organizationId/membership/company/credits': ownCompanyPages.credits,
  '/suite/organizations/:organizationId/membership/company/day_passes': ownCompanyPages.dayPasses,
  '/suite/organizations/:organizationId/membership/company/payments': ownCompanyPages.payments,
  '/suite/organizations/:organizationId/membership/company/transactions/credits': ownCompanyPages.creditTransactions,
  '/suite/organizations/:organizationId/membership/company/transactions/day_passes':
    ownCompanyPages.dayPassTransactions,
  '/suite/organizations/:organizationId/membership/company/transactions/money': ownCompanyPages.moneyTransactions,
  '/suite/organizations/:organizationId/membership/member/credits': ownPages.credits,
  '/suite/organizations/:organizationId/membership/member/day_passes': ownPages.dayPasses,
  '/suite/organizations/:organizationId/membership/member/payments': ownPages.payments,
  '/suite/organizations/:organizationId/membership/member/transactions/credits': ownPages.creditTransactions,
  '/suite/organizations/:organizationId/membership/member/transactions/day_passes': ownPages.dayPassTransactions,
  '/suite/organizations/:organizationId/membership/member/transactions/money': ownPages.moneyTransactions,
};

const balanceChangeModal = createScreen(() => import('./modals/ModalOrganizationCommunityBalance'));

export const modals = {
  ModalOrganizationCommunityCreditsCharge: balanceChangeModal,
  ModalOrganizationCommunityCreditsGive: balanceChangeModal,
  ModalOrganizationCommunityDayPassesCharge: balanceChangeModal,
  ModalOrganizationCommunityDayPassesGive: balanceChangeModal,
  ModalOrganizationCreditOptionCreate: createScreen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationCreditOption'),
  ),
  ModalOrganizationCreditOptionEdit: createScreen<
    ModalProps<{ creditOption: CreditOption; organization: Organization }>
  >(() => import('./modals/ModalOrganizationCreditOption')),
  ModalOrganizationCreditOptionPurchase: createScreen(() => import('./modals/ModalOrganizationCreditOptionPurchase')),
  ModalOrganizationTransaction: createScreen(() => import('./modals/ModalOrganizationTransaction')),
  ModalPaymentMethodEdit: createScreen(() => import('./modals/ModalPaymentMethodEdit')),
};
