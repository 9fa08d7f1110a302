import type { ReactNode } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { hasMembershipRoleMembershipAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';

interface MembershipLadderProps {
  /** What the rule of the page says, one of those in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** Why the location keeps the page closed to all of its members. */
  closedText?: string;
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
export function MembershipLadder(props: MembershipLadderProps) {
  const { userRef } = usePlace();
  return userRef ? <MembershipGate {...props} /> : <PageBodyLoginRequired />;
}

function MembershipGate({ hasAccess = true, closedText, isAboutOwnPayments, isOpen, children }: MembershipLadderProps) {
  const { organization, roleType, userRef } = usePlace();
  const load = useLoadInView(fetchMembershipMyGet, { organizationId: organization.id });
  const isStored = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute() !== undefined;

  if (!isStored && load.isLoading) return <PageBodyLoading />;
  const isForViewer =
    isOpen || (isAboutOwnPayments && isStored) || hasMembershipRoleMembershipAccess(roleType, organization, userRef);
  if (!hasAccess || !isForViewer) return <PageBodyRefused />;
  return closedText ? <PageBodyError text={closedText} /> : children;
}
