import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { ViewerContext } from '@/data/hooks/viewer';
import { useSelectorMembershipByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';

/**
 * Tells everything below who looks at the location, and in what role. The role is fetched when the store knows of none;
 * the page draws meanwhile and asks for its own records once the role is known.
 */
export function MiddlewareMembershipLoading({ children }: { children: ReactNode }) {
  const { organizationId } = useRoute().params as { organizationId: string };
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const membership = useSelectorMembershipByOrganizationIdAndUserIdInRoute();
  const [askedFor, setAskedFor] = useState<{ userRef?: string }>();

  useEffect(() => {
    if (membership || !userRef) return;
    // Without an answer the page shows what anybody may see.
    dispatch(fetchMembershipMyGet({ organizationId }))
      .catch(() => undefined)
      .finally(() => setAskedFor({ userRef }));
  }, [userRef]);

  const isKnown = !userRef || Boolean(membership) || askedFor?.userRef === userRef;
  const viewer = isKnown ? `${userRef ?? 'nobody'} ${membership?.roleType ?? ''}` : undefined;
  return <ViewerContext value={{ viewer }}>{children}</ViewerContext>;
}
