import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import type { Intention } from '@/data/records/intention';
import type { Membership } from '@/data/records/membership';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_PLAN_SUBSCRIBE_SUCCESS } from '@/data/store/actions/plans';
import type { SeenPrice } from '@/features/payments/rules/orderPayment';

interface PlanPurchase {
  /** One of them buys, and is sent with its changes. A newcomer has no record yet. */
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  paymentMethodId: PaymentMethodOption['id'];
  paymentType: string;
  planRef: string;
  planRepeat: boolean;
  planStartDate: string;
  price: SeenPrice;
  seen: object;
  intention: Intention;
}

export const fetchPlanSubscribe = storeCall({
  request: ({ intention, planRef, planStartDate: startDate, ...purchase }: PlanPurchase) =>
    postOnce(path`/plans/v1.0/${planRef}/purchase`, { ...purchase, startDate }, intention),
  success: FETCH_PLAN_SUBSCRIBE_SUCCESS,
});
