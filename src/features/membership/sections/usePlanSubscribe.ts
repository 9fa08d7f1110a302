import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { type SubmitState, useSubmit } from '@/data/hooks/useSubmit';
import type { Plan } from '@/data/records/plan';
import { useSelectorUser } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchCompanyMyGet } from '../api/fetchCompanyMyGet';

/** Opens the checkout of a plan, which has to know who buys. Once they have it, the page of the plan is done with. */
export function usePlanSubscribe({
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
          // One that was to be founded with a plan that is bought anew is founded with that.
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
