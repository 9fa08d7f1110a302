import { isMadeFor } from '@/data/api/intentions';
import { formatCredits } from '@/data/helpers/prices';
import { usePlace } from '@/data/hooks/place';
import type { CreditOption } from '@/data/records/creditOption';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import { fetchCreditOptionPurchase } from '../api/fetchCreditOptionPurchase';
import { fetchTransactionCreditsGet } from '../api/fetchTransaction';
import type { SeenGoods } from '../checkout/useGoods';
import { usePurchase } from '../checkout/usePurchase';
import type { Quote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLadder';
import { transactionHistories } from './transactionHistories';
import { usePayerRefresh } from './usePayerRefresh';

/** Buys a package of credits, and keeps the balance of the buyer up to date. */
export function useCreditPurchase(
  { amount, id: creditOptionId }: CreditOption,
  { companyRef, membershipRefOwner }: PayerIds,
  goods: SeenGoods,
  quote: Quote,
) {
  const { organization, userRef } = usePlace();
  const organizationRef = organization.id;
  const refreshBuyer = usePayerRefresh({ companyRef, membershipRefOwner });

  return usePurchase({
    subject: `/credit_options/${creditOptionId}`,
    goods,
    quote,
    order: { companyRef, creditOptionId, membershipRefOwner, organizationRef },
    create: async (order, { paymentMethodId, paymentType, price, seen }, intention) => {
      const sent = { ...order, paymentMethodId, paymentType, price, seen, intention };
      const { credits, paymentRequest } = await fetchCreditOptionPurchase(sent);
      return { item: credits, paymentRequest };
    },
    find: async (order, intention) => {
      const filters = order.companyRef ? { companyRef: order.companyRef } : { organizationRef, userRef };
      const latest = (await transactionHistories.credits.fetchPage(filters)).items as TransactionCredits[];
      return latest.find(
        ({ creditOptionRef, date, userCreatedBy }) =>
          creditOptionRef === creditOptionId && isMadeFor(intention, date, userCreatedBy),
      );
    },
    describe: () => formatCredits(amount),
    read: async ({ id }) => {
      const { transactionCredits } = await fetchTransactionCreditsGet({ transactionCreditsId: id });
      refreshBuyer();
      return transactionCredits;
    },
  });
}
