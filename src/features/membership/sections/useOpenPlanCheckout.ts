import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { type SubmitState, useSubmit } from '@/data/hooks/useSubmit';
import type { Plan } from '@/data/records/plan';
import { useSelectorUser } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchCompanyMyGet } from '../api/fetchCompanyMyGet';

/**
 * Returns a submit function that opens the checkout of a plan, after fetching the buyer's membership and company. The
 * plan's page closes after the purchase.
 */
export function useOpenPlanCheckout({
  plan,
  planPurchaseAsBusiness,
}: {
  plan: Plan;
  planPurchaseAsBusiness: boolean;
}): SubmitState<[]> {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const closePage = useCloseScreen();
  const { organization } = useOrganizationContext();
  const userLoggedIn = useSelectorUser();

  return useSubmit(
    () =>
      Promise.all([
        dispatch(fetchMembershipMyGet({ organizationId: organization.id })),
        dispatch(fetchCompanyMyGet({ organizationId: organization.id })),
      ]),
    {
      onSuccess: ([ofMember, ofCompany]) => {
        if (!userLoggedIn) return;
        const company = ofCompany?.payload.company;
        navigation.navigate('ModalOrganizationPlanSubscribe', {
          // If the company is still waiting for the payment of its first subscription, this purchase founds it instead.
          company: company?.deleteDate ? undefined : company,
          membership: ofMember?.payload.membership,
          onSuccess: closePage,
          organization,
          plan,
          planPurchaseAsBusiness,
          userLoggedIn,
        });
      },
    },
  );
}
