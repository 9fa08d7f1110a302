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

/** A payment for a plan. What has become of it shows on the record of the one who bought it. */
interface PlanPayment extends Payable {
  companyId?: string;
}

/** Buys a plan and pays for its first period. */
export function usePlanPurchase({ plan, price, user, ...purchase }: PlanPurchase): Purchase<PlanPayment> {
  const dispatch = useAppDispatch();
  const { company, membership } = purchase;

  const fetchSubscriber = async (companyId: string | undefined): Promise<Subscription | undefined> => {
    const ofMember = await dispatch(fetchMembershipMyGet({ organizationId: plan.organizationRef }));
    const buyer = ofMember?.payload.membership;
    if (!companyId) return buyer;
    // Who founded a company for a plan that was not paid has left it again.
    if (buyer?.companyRef !== companyId) return undefined;
    return (await dispatch(fetchCompanyGet({ companyId }))).payload.company;
  };

  const read = async (payment: PlanPayment): Promise<PlanPayment> => {
    const subscriber = await fetchSubscriber(payment.companyId);
    const money = payment.transaction?.money;
    if (!money || subscriber?.isSubscriptionPurchaseInProcess) return payment;
    return { ...payment, transaction: { money: { ...money, status: subscriber?.planPeriod ? 'APPROVED' : 'FAILED' } } };
  };

  return usePurchase<PlanPayment>({
    price,
    create: async ({ id: paymentMethodId, type: paymentType }) => {
      if (!company) await dispatch(fetchSettingsUserUpdate({ user }));
      const sent = { ...purchase, paymentMethodId, paymentType, planRef: plan.id };
      const { payload } = await dispatch(fetchPlanSubscribe(sent));
      const { transaction } = payload.subscription;
      return { item: { transaction, companyId: payload.company?.id }, paymentRequest: payload.paymentRequest };
    },
    find: async () => {
      const { subscriptionRef } = company ?? membership ?? {};
      const subscriber = await fetchSubscriber(company?.id);
      const isNew = subscriber?.subscriptionRef && subscriber.subscriptionRef !== subscriptionRef;
      return isNew ? { companyId: company?.id } : undefined;
    },
    read,
    drop: (payment) => read(payment).catch(() => undefined),
  });
}
