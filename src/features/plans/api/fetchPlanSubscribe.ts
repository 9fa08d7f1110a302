import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_PLAN_SUBSCRIBE_SUCCESS } from '@/data/store/actions/plans';
import type { ShownPrice } from '@/features/payments/rules/paymentDetails';

interface SubscribeToPlanArgs {
  /** The buyer with the changes from the checkout: either a company or a member. New buyers have no id yet. */
  company?: Partial<Company>;
  membership?: Partial<Membership>;
  paymentMethodId: PaymentMethodOption['id'];
  paymentType: string;
  planRef: string;
  planRepeat: boolean;
  planStartDate: string;
  price: ShownPrice;
  seen: object;
  unconfirmedRequest: UnconfirmedRequest;
}

export const fetchPlanSubscribe = createApiThunk({
  request: ({ unconfirmedRequest, planRef, planStartDate: startDate, ...purchase }: SubscribeToPlanArgs) =>
    postIdempotent(path`/plans/v1.0/${planRef}/purchase`, { ...purchase, startDate }, unconfirmedRequest),
  success: FETCH_PLAN_SUBSCRIBE_SUCCESS,
});
