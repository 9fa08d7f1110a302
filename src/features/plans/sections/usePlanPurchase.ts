import { changeUser } from '@/data/calls/changeUser';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { Plan } from '@/data/records/plan';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import type { Orders } from '@/features/payments/checkout/orders';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import type { Payable } from '@/features/payments/checkout/usePayment';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { useUnheardOrders } from '@/features/payments/checkout/useUnheardOrders';
import { fetchPlanSubscribe } from '../api/fetchPlanSubscribe';
import { fetchSubscriber, findSubscription, type SentSubscription } from '../api/findSubscription';

interface PlanPurchase {
  plan: Plan;
  goods: SeenGoods;
  quote: Quote;
  planRepeat: boolean;
  planStartDate: string;
  /** Who buys, as they are to be saved: a company, or else a person. */
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  user: Partial<User>;
}

const getPlanOrders = ({ id, title }: Plan): Orders<Payable, SentSubscription> => ({
  subject: `/plans/${id}`,
  find: findSubscription,
  describe: () => title,
});

/** For the page of the plan. */
export const useUnheardPlan = (plan: Plan) => useUnheardOrders(getPlanOrders(plan));

/** Buys a plan and pays for its first period. What has become of it shows on the record of the one who bought it. */
export function usePlanPurchase({ plan, goods, quote, ...details }: PlanPurchase): Purchase<Payable> {
  const dispatch = useAppDispatch();
  const order = { ...details, organizationRef: plan.organizationRef, planRef: plan.id };

  const read = async (payment: Payable): Promise<Payable> => {
    const subscriber = await dispatch(fetchSubscriber(order));
    const money = payment.transaction?.money;
    if (!money || subscriber?.isSubscriptionPurchaseInProcess) return payment;
    return { transaction: { money: { ...money, status: subscriber?.planPeriod ? 'APPROVED' : 'FAILED' } } };
  };

  return usePurchase<Payable, typeof order>({
    orders: getPlanOrders(plan),
    goods,
    quote,
    order,
    create: async ({ organizationRef: _, user, ...sent }, { paymentMethodId, paymentType, price, seen }, intention) => {
      if (!sent.company) await dispatch(changeUser({ edited: user }));
      const { payload } = await dispatch(
        fetchPlanSubscribe({ ...sent, paymentMethodId, paymentType, price, seen, intention }),
      );
      const { company, membership, paymentRequest, subscription } = payload;
      const subscriberRef = String((company ?? membership)?.id);
      return { item: { subscriberRef, transaction: subscription.transaction }, paymentRequest };
    },
    read,
  });
}
