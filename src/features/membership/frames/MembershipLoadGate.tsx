import type { ReactNode } from 'react';
import { hasMembershipRoleMembershipAccess } from '@/data/access/access';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';

interface MembershipLoadGateProps {
  /** What the rule of the page says, one of those in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** Why the location keeps the page closed to all of its members. */
  unavailableText?: string;
  /** What somebody owes and has paid stays open to them, also when they have left, or the rest is for fewer people. */
  isAboutOwnPayments?: boolean;
  /** What the page shows says itself whom it is for, also when the viewer's membership is gone. */
  isOpen?: boolean;
  children: ReactNode;
}

/**
 * Decides what a page of the member area shows. The viewer's membership is fetched each time one opens: an invitation may
 * have made them a member only just now, and balances change without the app.
 */
export function MembershipLoadGate(props: MembershipLoadGateProps) {
  const { userRef } = useOrganizationContext();
  return userRef ? <MembershipLoader {...props} /> : <PageBodyLoginRequired />;
}

function MembershipLoader({
  hasAccess = true,
  unavailableText,
  isAboutOwnPayments,
  isOpen,
  children,
}: MembershipLoadGateProps) {
  const { organization, roleType, userRef } = useOrganizationContext();
  const load = useLoadOnFocus(fetchMembershipMyGet, { organizationId: organization.id });
  const isStored = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute() !== undefined;

  if (!isStored && load.isLoading) return <PageBodyLoading />;
  const isForViewer =
    isOpen || (isAboutOwnPayments && isStored) || hasMembershipRoleMembershipAccess(roleType, organization, userRef);
  if (!hasAccess || !isForViewer) return <PageBodyNoAccess />;
  return unavailableText ? <PageBodyError text={unavailableText} /> : children;
}
