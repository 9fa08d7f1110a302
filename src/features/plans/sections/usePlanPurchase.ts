import { editUser } from '@/data/calls/editUser';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Plan } from '@/data/records/plan';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import type { PurchaseDefinition } from '@/features/payments/checkout/purchaseDefinition';
import type { ShownGoods } from '@/features/payments/checkout/useGoodsForSale';
import type { Payable } from '@/features/payments/checkout/usePayment';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { useUnconfirmedPurchaseAlert } from '@/features/payments/checkout/useUnconfirmedPurchaseAlert';
import { fetchPlanSubscribe } from '../api/fetchPlanSubscribe';
import { fetchSubscriber, findSubscription, type RequestedSubscription } from '../api/findSubscription';

interface PlanPurchaseOptions {
  plan: Plan;
  goods: ShownGoods;
  quote: Quote;
  planRepeat: boolean;
  planStartDate: string;
  /** The buyer with the changes from the checkout: a company, or else a member. */
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  user: Partial<User>;
}

const createPlanPurchaseDefinition = ({ id, title }: Plan): PurchaseDefinition<Payable, RequestedSubscription> => ({
  subject: `/plans/${id}`,
  find: findSubscription,
  describe: () => title,
});

/** Alerts users on the plan's page if a purchase without a response was successful. */
export const useUnconfirmedPlanAlert = (plan: Plan) => useUnconfirmedPurchaseAlert(createPlanPurchaseDefinition(plan));

/** Buys a plan and pays for its first period. The buyer's subscription shows whether the payment was successful. */
export function usePlanPurchase({ plan, goods, quote, ...details }: PlanPurchaseOptions): Purchase<Payable> {
  const dispatch = useAppDispatch();
  const order = { ...details, organizationRef: plan.organizationRef, planRef: plan.id };

  const refetch = async (payment: Payable): Promise<Payable> => {
    const subscriber = await dispatch(fetchSubscriber(order));
    const money = payment.transaction?.money;
    if (!money || subscriber?.isSubscriptionPurchaseInProcess) return payment;
    return { transaction: { money: { ...money, status: subscriber?.planPeriod ? 'APPROVED' : 'FAILED' } } };
  };

  return usePurchase<Payable, typeof order>({
    definition: createPlanPurchaseDefinition(plan),
    goods,
    quote,
    order,
    create: async (
      { organizationRef: _, user, ...sent },
      { paymentMethodId, paymentType, price, seen },
      unconfirmedRequest,
    ) => {
      if (!sent.company) await dispatch(editUser({ edited: user }));
      const { payload } = await dispatch(
        fetchPlanSubscribe({ ...sent, paymentMethodId, paymentType, price, seen, unconfirmedRequest }),
      );
      const { company, membership, paymentRequest, subscription } = payload;
      const subscriberRef = String((company ?? membership)?.id);
      return { item: { subscriberRef, transaction: subscription.transaction }, paymentRequest };
    },
    refetch,
  });
}
