import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { postOnce } from '@/data/api/requests';
import type { Intention } from '@/data/records/intention';
import type { Membership } from '@/data/records/membership';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import {
  TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION,
  type TransactionCredits,
} from '@/data/records/transactionCredits';
import type { SeenPrice } from '../rules/orderPayment';

interface CreditPurchase {
  creditOptionId: string;
  paymentMethodId?: string | number;
  paymentType: string;
  price: SeenPrice;
  organizationRef: string;
  /** Whose credits it makes more. */
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
  seen: object;
  intention: Intention;
}

/** Buys a package of credits. A payment at a gateway is still to be made. */
export const fetchCreditOptionPurchase = ({
  creditOptionId,
  intention,
  paymentMethodId,
  paymentType,
  price,
  seen,
  ...purchase
}: CreditPurchase) =>
  plainCall<{ credits: TransactionCredits; paymentRequest?: PaymentRequest }>(
    postOnce(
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
      intention,
    ),
  );
