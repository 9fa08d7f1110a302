import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import {
  TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION,
  type TransactionCredits,
} from '@/data/records/transactionCredits';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { ShownPrice } from '../rules/paymentDetails';

interface CreditPurchaseArgs {
  creditOptionId: string;
  paymentMethodId?: string | number;
  paymentType: string;
  price: ShownPrice;
  organizationRef: string;
  /** The owner of the purchased credits: a company or a member. */
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
  seen: object;
  unconfirmedRequest: UnconfirmedRequest;
}

/**
 * Buys a credit package. For a payment at a gateway, the response contains the `paymentRequest` for its payment page.
 */
export const fetchCreditOptionPurchase = ({
  creditOptionId,
  unconfirmedRequest,
  paymentMethodId,
  paymentType,
  price,
  seen,
  ...purchase
}: CreditPurchaseArgs) =>
  fetchJson<{ credits: TransactionCredits; paymentRequest?: PaymentRequest }>(
    postIdempotent(
      path`/credit_options/v1.0/${creditOptionId}/purchase`,
      {
        paymentMethodId,
        paymentType,
        price,
        seen,
        transactionCredits: {
          ...purchase,
          creditOptionRef: creditOptionId,
          type: TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION,
        },
      },
      unconfirmedRequest,
    ),
  );
