import type { FindCreated } from '@/data/api/findSent';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { isConsistentWith } from '@/data/comparison/equivalence';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import type { AppDispatch } from '@/data/store/createStore';

/** Who buys a plan, as they were known then: a company, or else a person. */
export interface PlanBuyer {
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  organizationRef: string;
}

export interface RequestedSubscription extends PlanBuyer {
  planRef: string;
}

/** Who has the plan by now that was bought, or would have it. */
export const fetchSubscriber =
  ({ company, organizationRef }: PlanBuyer) =>
  async (dispatch: AppDispatch): Promise<Subscription | undefined> => {
    const own = (await dispatch(fetchMembershipMyGet({ organizationId: organizationRef })))?.payload.membership;
    if (!company) return own;
    // A company that was founded for a plan has lost its founder again if that was not paid.
    const companyId = company.id ?? own?.companyRef;
    return companyId ? (await dispatch(fetchCompanyGet({ companyId }))).payload.company : undefined;
  };

/** Whether the plan has arrived for which an order was sent. One that waits for its payment is neither bought nor in the way. */
export const findSubscription: FindCreated<RequestedSubscription, object> = (sent) => async (dispatch) => {
  const { subscriptionRef: earlier } = sent.company ?? sent.membership ?? {};
  const { isSubscriptionPurchaseInProcess, planRef, subscriptionRef } = (await dispatch(fetchSubscriber(sent))) ?? {};
  const isBought = subscriptionRef && !isSubscriptionPurchaseInProcess && subscriptionRef !== earlier;
  return isBought && isConsistentWith(planRef, sent.planRef) ? {} : undefined;
};
