import { useEffect, useEffectEvent, useRef } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import type { Organization } from '@/data/records/organization';
import { useSelectorHasSubscription } from '@/data/selectors/memberships';
import { selectIsViewerKnown, selectUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { isPlanSignupOffered } from '@/features/locations/rules/isPlanSignupOffered';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchCompaniesMyGet } from '../api/fetchCompaniesMyGet';

/**
 * A link to the home page may name a location: its plans open at once, unless the user has one there or is paying for
 * it. Each link does that once, whoever signs in later.
 */
export function usePlansOfLink(link: { organizationId?: string } | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const userRef = useAppSelector(selectUserRef);
  const isViewerKnown = useAppSelector(selectIsViewerKnown);
  const organizationId = link?.organizationId;
  const hasSubscription = useSelectorHasSubscription(organizationId);
  const followed = useRef<object>(undefined);

  const { answer: organization, isLoading } = useLatestAnswer(
    async (question) => {
      const purchases = question.userRef
        ? [dispatch(fetchMembershipMyGet(question)), dispatch(fetchCompaniesMyGet())]
        : [];
      const [{ payload }] = await Promise.all([
        dispatch(fetchOrganizationGet(question)),
        // Without them, what is stored has to do.
        Promise.allSettled<unknown>(purchases),
      ]);
      return payload.organization;
    },
    organizationId && isViewerKnown ? { organizationId, userRef } : undefined,
  );

  const offerPlans = useEffectEvent((place: Organization) => {
    if (isPlanSignupOffered(place) && !hasSubscription)
      navigation.navigate('ModalOrganizationPlanSelect', { organization: place });
  });
  useEffect(() => {
    if (!organization || isLoading || followed.current === link) return;
    followed.current = link;
    offerPlans(organization);
  }, [organization, isLoading, link]);
}
