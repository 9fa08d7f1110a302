import type { ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import type { Membership, NetworkMember } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { CompanyLoadGate } from '@/features/community/frames/CompanyLoadGate';
import { MemberLoadGate } from '@/features/community/frames/MemberLoadGate';
import { MembershipCompanyLoadGate } from '@/features/membership/frames/MembershipCompanyLoadGate';
import { MembershipLoadGate } from '@/features/membership/frames/MembershipLoadGate';
import { hasBalanceLeft } from '@/features/membership/rules/hasBalanceLeft';
import {
  isMembershipCompanyPaymentsPermission,
  isMembershipUserCreditsPermission,
} from '@/features/membership/rules/permissions';
import type { TransactionFilters } from '../api/fetchTransactionsGet';

/** Whose money a page is about: administrators look at companies and members, everybody else at their own. */
export type PayerRole = 'company' | 'member' | 'ownCompany' | 'own';

/** A company or a member, as purchases and transactions name them. */
export interface PayerIds {
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
}

/** The company or the member whose money a page shows. */
export interface LoadedPayer {
  /** Carries the balances and the subscription. There is little of somebody who is no member of the location. */
  record: Company | Membership | Partial<NetworkMember>;
  ids: PayerIds;
  transactions: TransactionFilters;
}

interface PayerLoadGateProps {
  owner: PayerRole;
  /** Only members have balances, or what is left of theirs, and only managers know what their company pays. */
  topic?: 'balance' | 'payments';
  /** Why there is nothing to see here at this location. */
  unavailableText?: string;
  children: (payer: LoadedPayer) => ReactNode;
}

/** Decides what the pages about balances and payments show, whoever's they are. */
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
        <MembershipCompanyLoadGate
          unavailableText={unavailableText}
          hasAccess={topic !== 'payments' || isMembershipCompanyPaymentsPermission({ membership })}
        >
          {showCompany}
        </MembershipCompanyLoadGate>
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
