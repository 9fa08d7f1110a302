import type { CreatedRecordSearch } from '@/data/api/findCreatedRecord';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { isConsistentWith } from '@/data/comparison/equivalence';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import type { AppDispatch } from '@/data/store/createStore';

/** The buyer of a plan, with the record from before the purchase: a company, or else a member. */
export interface PlanBuyer {
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  organizationRef: string;
}

export interface RequestedSubscription extends PlanBuyer {
  planRef: string;
}

/** Returns the current subscription of the buyer. */
export const fetchSubscriber =
  ({ company, organizationRef }: PlanBuyer) =>
  async (dispatch: AppDispatch): Promise<Subscription | undefined> => {
    const own = (await dispatch(fetchMembershipMyGet({ organizationId: organizationRef })))?.payload.membership;
    if (!company) return own;
    // A company that is founded with the purchase has no id here yet: it is the buyer's current company. If the payment
    // fails, the buyer doesn't belong to a company any more.
    const companyId = company.id ?? own?.companyRef;
    return companyId ? (await dispatch(fetchCompanyGet({ companyId }))).payload.company : undefined;
  };

/**
 * Checks whether a purchase without a response was successful. A subscription whose payment is pending doesn't count,
 * and the user can buy again.
 */
export const findSubscription: CreatedRecordSearch<RequestedSubscription, object> = (sent) => async (dispatch) => {
  const { subscriptionRef: earlier } = sent.company ?? sent.membership ?? {};
  const { isSubscriptionPurchaseInProcess, planRef, subscriptionRef } = (await dispatch(fetchSubscriber(sent))) ?? {};
  const isBought = subscriptionRef && !isSubscriptionPurchaseInProcess && subscriptionRef !== earlier;
  return isBought && isConsistentWith(planRef, sent.planRef) ? {} : undefined;
};
