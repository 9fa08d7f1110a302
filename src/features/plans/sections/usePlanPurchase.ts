import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchCompanyGet } from '@/features/community/api/fetchCompanyGet';
import type { Payable } from '@/features/payments/checkout/usePayment';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import { fetchSettingsUserUpdate } from '@/features/session/api/fetchSettingsUserUpdate';
import { fetchPlanSubscribe } from '../api/fetchPlanSubscribe';

interface PlanPurchase {
  plan: Plan;
  price: PaymentPrice | undefined;
  planRepeat: boolean;
  planStartDate: string;
  /** Who buys, as they are to be saved: a company, or else a person. */
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  user: User;
}

/** Buys a plan and pays for its first period. What has become of it shows on the record of the one who bought it. */
export function usePlanPurchase({ plan, price, user, ...purchase }: PlanPurchase): Purchase<Payable> {
  const dispatch = useAppDispatch();
  const { company, membership } = purchase;

  const fetchSubscriber = async (): Promise<Subscription | undefined> => {
    const buyer = (await dispatch(fetchMembershipMyGet({ organizationId: plan.organizationRef })))?.payload.membership;
    if (!company) return buyer;
    // A company that was founded for a plan has lost its founder again if that was not paid.
    const companyId = buyer?.companyRef;
    return companyId ? (await dispatch(fetchCompanyGet({ companyId }))).payload.company : undefined;
  };

  const read = async (payment: Payable): Promise<Payable> => {
    const subscriber = await fetchSubscriber();
    const money = payment.transaction?.money;
    if (!money || subscriber?.isSubscriptionPurchaseInProcess) return payment;
    return { transaction: { money: { ...money, status: subscriber?.planPeriod ? 'APPROVED' : 'FAILED' } } };
  };

  return usePurchase<Payable>({
    price,
    create: async ({ id: paymentMethodId, type: paymentType }) => {
      if (!company) await dispatch(fetchSettingsUserUpdate({ user }));
      const sent = { ...purchase, paymentMethodId, paymentType, planRef: plan.id };
      const { payload } = await dispatch(fetchPlanSubscribe(sent));
      return { item: { transaction: payload.subscription.transaction }, paymentRequest: payload.paymentRequest };
    },
    find: async () => {
      const { subscriptionRef } = company ?? membership ?? {};
      const subscriber = await fetchSubscriber();
      const isNew = subscriber?.subscriptionRef && subscriber.subscriptionRef !== subscriptionRef;
      return isNew ? {} : undefined;
    },
    read,
    drop: (payment) => read(payment).catch(() => undefined),
  });
}
