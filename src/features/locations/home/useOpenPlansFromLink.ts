import { useEffect, useEffectEvent, useRef } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { Organization } from '@/data/records/organization';
import { useSelectorHasSubscription } from '@/data/selectors/memberships';
import { selectIsSignInStateLoaded, selectUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { isPlanSignupOffered } from '@/features/locations/rules/isPlanSignupOffered';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchCompaniesMyGet } from '../api/fetchCompaniesMyGet';

/**
 * Offers the plans of the location in a deep link to the home page, unless the user has a subscription there or is
 * paying for one. Happens once per navigation: React Navigation creates a new `link` object each time that a link is
 * opened, and keeps it when the user signs in.
 */
export function useOpenPlansFromLink(link: { organizationId?: string } | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const userRef = useAppSelector(selectUserRef);
  const isViewerKnown = useAppSelector(selectIsSignInStateLoaded);
  const organizationId = link?.organizationId;
  const hasSubscription = useSelectorHasSubscription(organizationId);
  const handledLink = useRef<object>(undefined);

  const { response: organization, isLoading } = useLatestResponse(
    async (viewer) => {
      const purchases = viewer.userRef ? [dispatch(fetchMembershipMyGet(viewer)), dispatch(fetchCompaniesMyGet())] : [];
      const [{ payload }] = await Promise.all([
        dispatch(fetchOrganizationGet(viewer)),
        // Ignore errors: the store may still have the user's subscriptions.
        Promise.allSettled<unknown>(purchases),
      ]);
      return payload.organization;
    },
    organizationId && isViewerKnown ? { organizationId, userRef } : undefined,
  );

  const offerPlans = useEffectEvent((offered: Organization) => {
    if (isPlanSignupOffered(offered) && !hasSubscription)
      navigation.navigate('ModalOrganizationPlanSelect', { organization: offered });
  });
  useEffect(() => {
    if (!organization || isLoading || handledLink.current === link) return;
    handledLink.current = link;
    offerPlans(organization);
  }, [organization, isLoading, link]);
}
