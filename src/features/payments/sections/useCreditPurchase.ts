import { useRef } from 'react';
import { usePlace } from '@/data/hooks/place';
import type { CreditOption } from '@/data/records/creditOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import { fetchCreditOptionPurchase } from '../api/fetchCreditOptionPurchase';
import { fetchTransactionCreditsGet } from '../api/fetchTransaction';
import { usePurchase } from '../checkout/usePurchase';
import type { PayerIds } from '../frames/PayerLadder';
import { transactionHistories } from './transactionHistories';
import { usePayerRefresh } from './usePayerRefresh';

/** Buys a package of credits, and keeps the balance of the buyer up to date. */
export function useCreditPurchase(
  { id: creditOptionId }: CreditOption,
  { companyRef, membershipRefOwner }: PayerIds,
  price: PaymentPrice | undefined,
) {
  const { organization, userRef } = usePlace();
  const organizationRef = organization.id;
  const refreshBuyer = usePayerRefresh({ companyRef, membershipRefOwner });
  const earlier = useRef<Set<string>>(undefined);

  const fetchLatest = async () => {
    const filters = companyRef ? { companyRef } : { organizationRef, userRef };
    return (await transactionHistories.credits.fetchPage(filters)).items as TransactionCredits[];
  };
  return usePurchase<TransactionCredits>({
    create: async ({ id: paymentMethodId, type: paymentType }) => {
      // People buy the same again: only what was there before tells a new purchase from the last one.
      if (!earlier.current) earlier.current = new Set((await fetchLatest()).map(({ id }) => id));
      const { credits, paymentRequest } = await fetchCreditOptionPurchase({
        companyRef,
        creditOptionId,
        membershipRefOwner,
        organizationRef,
        paymentMethodId,
        paymentType,
      });
      return { item: credits, paymentRequest };
    },
    find: async () =>
      (await fetchLatest()).find(
        ({ id, creditOptionRef }) => !earlier.current?.has(id) && creditOptionRef === creditOptionId,
      ),
    read: async ({ id }) => {
      const { transactionCredits } = await fetchTransactionCreditsGet({ transactionCreditsId: id });
      refreshBuyer();
      return transactionCredits;
    },
    price,
  });
}
