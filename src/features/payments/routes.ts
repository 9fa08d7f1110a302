import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { type ModalProps, screen, screenFor } from '@/ui/navigation/screen';
import type { Owner } from './frames/PayerLadder';

const balance = (owner: Owner, subject: 'credits' | 'day_passes') =>
  screenFor(() => import('./pages/PageBalance'), { owner, subject });
const balanceManagement = (owner: Owner, subject: 'credits' | 'day_passes') =>
  screenFor(() => import('./pages/PageBalanceManagement'), { owner, subject });
const transactions = (owner: Owner, subject: 'credits' | 'day_passes' | 'money') =>
  screenFor(() => import('./pages/PageTransactions'), { owner, subject });

/** The pages about somebody's balances and payments, which are told whose money they show, and what of it. */
const createPages = <Balance>(
  owner: Owner,
  createBalance: (owner: Owner, subject: 'credits' | 'day_passes') => Balance,
) => ({
  credits: createBalance(owner, 'credits'),
  dayPasses: createBalance(owner, 'day_passes'),
  payments: screenFor(() => import('./pages/PagePayments'), { owner }),
  creditTransactions: transactions(owner, 'credits'),
  dayPassTransactions: transactions(owner, 'day_passes'),
  moneyTransactions: transactions(owner, 'money'),
});
const company = createPages('company', balanceManagement);
const member = createPages('member', balanceManagement);
const ownCompany = createPages('ownCompany', balance);
const own = createPages('own', balance);

export const pages = {
  '/suite/organizations/:organizationId/community/companies/:companyId/credits': company.credits,
  '/suite/organizations/:organizationId/community/companies/:companyId/day_passes': company.dayPasses,
  '/suite/organizations/:organizationId/community/companies/:companyId/payments': company.payments,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/credits':
    company.creditTransactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/day_passes':
    company.dayPassTransactions,
  '/suite/organizations/:organizationId/community/companies/:companyId/transactions/money': company.moneyTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/credits': member.credits,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/day_passes': member.dayPasses,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/payments': member.payments,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/credits':
    member.creditTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/day_passes':
    member.dayPassTransactions,
  '/suite/organizations/:organizationId/community/users/:membershipSelectedId/transactions/money':
    member.moneyTransactions,
  '/suite/organizations/:organizationId/membership/company/credits': ownCompany.credits,
  '/suite/organizations/:organizationId/membership/company/day_passes': ownCompany.dayPasses,
  '/suite/organizations/:organizationId/membership/company/payments': ownCompany.payments,
  '/suite/organizations/:organizationId/membership/company/transactions/credits': ownCompany.creditTransactions,
  '/suite/organizations/:organizationId/membership/company/transactions/day_passes': ownCompany.dayPassTransactions,
  '/suite/organizations/:organizationId/membership/company/transactions/money': ownCompany.moneyTransactions,
  '/suite/organizations/:organizationId/membership/member/credits': own.credits,
  '/suite/organizations/:organizationId/membership/member/day_passes': own.dayPasses,
  '/suite/organizations/:organizationId/membership/member/payments': own.payments,
  '/suite/organizations/:organizationId/membership/member/transactions/credits': own.creditTransactions,
  '/suite/organizations/:organizationId/membership/member/transactions/day_passes': own.dayPassTransactions,
  '/suite/organizations/:organizationId/membership/member/transactions/money': own.moneyTransactions,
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
