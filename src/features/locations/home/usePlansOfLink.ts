import { useEffect } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { useSelectorIsSubscriptionPurchaseInProcess } from '@/data/selectors/memberships';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchCompaniesMyGet } from '@/features/locations/api/fetchCompaniesMyGet';
import { isPlanSignupOffered } from '@/features/locations/rules/isPlanSignupOffered';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** A link to the home page may name a location: its plans open at once, unless the user is paying for one already. */
export function usePlansOfLink(organizationId: string | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const isPurchaseInProcess = useSelectorIsSubscriptionPurchaseInProcess(organizationId);

  const { answer: organization } = useLatestAnswer(
    async (link) => {
      const purchases = link.userRef ? [dispatch(fetchMembershipMyGet(link)), dispatch(fetchCompaniesMyGet())] : [];
      const [{ payload }] = await Promise.all([
        dispatch(fetchOrganizationGet(link)),
        // Without them, what is stored has to do.
        Promise.allSettled<unknown>(purchases),
      ]);
      return payload.organization;
    },
    organizationId ? { organizationId, userRef } : undefined,
  );

  useEffect(() => {
    if (organization && isPlanSignupOffered(organization) && !isPurchaseInProcess)
      navigation.navigate('ModalOrganizationPlanSelect', { organization });
  }, [organization]);
}
