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
  /** Result of the page's rule in `rules/permissions.ts`. */
  hasAccess?: boolean;
  /** Reason why the page is unavailable to all members of the location. */
  unavailableText?: string;
  /** Whether the page is about the user's own payments. Such pages stay accessible to former members. */
  isAboutOwnPayments?: boolean;
  /** Skips the check of the membership, because the page checks itself who can access its record. */
  isOpen?: boolean;
  children: ReactNode;
}

/**
 * Renders a page of the membership area if the user has access. Refetches the user's membership whenever the page is
 * focused, because an invitation may just have made them a member, and balances change outside the app.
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
