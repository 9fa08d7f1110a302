import type { ReactNode } from 'react';
import { usePlace } from '@/data/hooks/place';
import type { Company } from '@/data/records/company';
import type { Membership, NetworkMember } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { CompanyLadder } from '@/features/community/frames/CompanyLadder';
import { MemberLadder } from '@/features/community/frames/MemberLadder';
import { MembershipCompanyLadder } from '@/features/membership/frames/MembershipCompanyLadder';
import { MembershipLadder } from '@/features/membership/frames/MembershipLadder';
import { hasBalanceLeft } from '@/features/membership/rules/hasBalanceLeft';
import {
  isMembershipCompanyPaymentsPermission,
  isMembershipUserCreditsPermission,
} from '@/features/membership/rules/permissions';
import type { TransactionFilters } from '../api/fetchTransactionsGet';

/** Whose money a page is about: administrators look at companies and members, everybody else at their own. */
export type Owner = 'company' | 'member' | 'ownCompany' | 'own';

/** A company or a member, as purchases and transactions name them. */
export interface PayerIds {
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
}

/** The company or the member whose money a page shows. */
export interface Payer {
  /** Carries the balances and the subscription. There is little of somebody who is no member of the location. */
  record: Company | Membership | Partial<NetworkMember>;
  ids: PayerIds;
  transactions: TransactionFilters;
}

interface PayerLadderProps {
  owner: Owner;
  /** Only members have balances, or what is left of theirs, and only managers know what their company pays. */
  topic?: 'balance' | 'payments';
  /** Why there is nothing to see here at this location. */
  closedText?: string;
  children: (payer: Payer) => ReactNode;
}

/** Decides what the pages about balances and payments show, whoever's they are. */
export function PayerLadder({ owner, topic, closedText, children }: PayerLadderProps) {
  const { membership, organization, userRef } = usePlace();
  const membershipReal = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  const isLeftover = hasBalanceLeft(membershipReal);
  const organizationRef = organization.id;

  const showCompany = (company: Company) =>
    children({ record: company, ids: { companyRef: company.id }, transactions: { companyRef: company.id } });
  const showMember = (record: Payer['record'], memberUserRef: string | undefined) =>
    children({
      record,
      ids: { membershipRefOwner: record.id },
      transactions: { organizationRef, userRef: memberUserRef },
    });

  switch (owner) {
    case 'company':
      return <CompanyLadder closedText={closedText}>{showCompany}</CompanyLadder>;
    case 'member':
      return <MemberLadder closedText={closedText}>{(member) => showMember(member, member.userRef)}</MemberLadder>;
    case 'ownCompany':
      return (
        <MembershipCompanyLadder
          closedText={closedText}
          hasAccess={topic !== 'payments' || isMembershipCompanyPaymentsPermission({ membership })}
        >
          {showCompany}
        </MembershipCompanyLadder>
      );
    default:
      return (
        <MembershipLadder
          closedText={closedText}
          isAboutOwnPayments={topic === 'payments' || isLeftover}
          hasAccess={topic !== 'balance' || isLeftover || isMembershipUserCreditsPermission({ membership })}
        >
          {showMember((isLeftover ? membershipReal : membership) ?? {}, userRef)}
        </MembershipLadder>
      );
  }
}
