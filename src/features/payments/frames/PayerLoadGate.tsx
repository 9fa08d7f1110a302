import type { ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import type { Membership, NetworkMember } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { CompanyLoadGate } from '@/features/community/frames/CompanyLoadGate';
import { MemberLoadGate } from '@/features/community/frames/MemberLoadGate';
import { MembershipLoadGate } from '@/features/membership/frames/MembershipLoadGate';
import { OwnCompanyLoadGate } from '@/features/membership/frames/OwnCompanyLoadGate';
import { hasBalanceLeft } from '@/features/membership/rules/hasBalanceLeft';
import {
  isMembershipCompanyPaymentsPermission,
  isMembershipUserCreditsPermission,
} from '@/features/membership/rules/permissions';
import type { TransactionFilters } from '../api/fetchTransactionsGet';

/**
 * Whose balances and payments a page shows. Administrators see those of companies and members, other users their own.
 */
export type PayerKind = 'company' | 'member' | 'ownCompany' | 'own';

/** The company or member that pays, with the field names of purchases and transactions. */
export interface PayerIds {
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
}

/** The company or member whose balances and payments a page shows. */
export interface LoadedPayer {
  /** Contains the balances and the subscription. Almost empty for users who are not members of the location. */
  record: Company | Membership | Partial<NetworkMember>;
  ids: PayerIds;
  transactions: TransactionFilters;
}

interface PayerLoadGateProps {
  owner: PayerKind;
  /**
   * Only members have balances, and former members as long as something is left. Only managers can see their company's
   * payments.
   */
  topic?: 'balance' | 'payments';
  /** Reason why the page is unavailable at this location. */
  unavailableText?: string;
  children: (payer: LoadedPayer) => ReactNode;
}

/** Renders a page about balances or payments once the payer is loaded, if the user has access. */
export function PayerLoadGate({ owner, topic, unavailableText, children }: PayerLoadGateProps) {
  const { membership, organization, userRef } = useOrganizationContext();
  const membershipReal = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  const isLeftover = hasBalanceLeft(membershipReal);
  const organizationRef = organization.id;

  const showCompany = (company: Company) =>
    children({ record: company, ids: { companyRef: company.id }, transactions: { companyRef: company.id } });
  const showMember = (record: LoadedPayer['record'], memberUserRef: string | undefined) =>
    children({
      record,
      ids: { membershipRefOwner: record.id },
      transactions: { organizationRef, userRef: memberUserRef },
    });

  switch (owner) {
    case 'company':
      return <CompanyLoadGate unavailableText={unavailableText}>{showCompany}</CompanyLoadGate>;
    case 'member':
      return (
        <MemberLoadGate unavailableText={unavailableText}>
          {(member) => showMember(member, member.userRef)}
        </MemberLoadGate>
      );
    case 'ownCompany':
      return (
        <OwnCompanyLoadGate
          unavailableText={unavailableText}
          hasAccess={topic !== 'payments' || isMembershipCompanyPaymentsPermission({ membership })}
        >
          {showCompany}
        </OwnCompanyLoadGate>
      );
    default:
      return (
        <MembershipLoadGate
          unavailableText={unavailableText}
          isAboutOwnPayments={topic === 'payments' || isLeftover}
          hasAccess={topic !== 'balance' || isLeftover || isMembershipUserCreditsPermission({ membership })}
        >
          {showMember((isLeftover ? membershipReal : membership) ?? {}, userRef)}
        </MembershipLoadGate>
      );
  }
}
