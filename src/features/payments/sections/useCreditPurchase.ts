import { formatCredits } from '@/data/helpers/prices';
import { usePlace } from '@/data/hooks/place';
import { useFindNew } from '@/data/hooks/useFindNew';
import type { CreditOption } from '@/data/records/creditOption';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import { fetchCreditOptionPurchase } from '../api/fetchCreditOptionPurchase';
import { fetchTransactionCreditsGet } from '../api/fetchTransaction';
import { usePurchase } from '../checkout/usePurchase';
import type { Quote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLadder';
import { transactionHistories } from './transactionHistories';
import { usePayerRefresh } from './usePayerRefresh';

/** Buys a package of credits, and keeps the balance of the buyer up to date. */
export function useCreditPurchase(
  { amount, id: creditOptionId }: CreditOption,
  { companyRef, membershipRefOwner }: PayerIds,
  quote: Quote,
) {
  const { organization, userRef } = usePlace();
  const organizationRef = organization.id;
  const refreshBuyer = usePayerRefresh({ companyRef, membershipRefOwner });
  const purchases = useFindNew(async () => {
    const filters = companyRef ? { companyRef } : { organizationRef, userRef };
    return (await transactionHistories.credits.fetchPage(filters)).items as TransactionCredits[];
  });

  return usePurchase({
    quote,
    order: { companyRef, creditOptionId, membershipRefOwner, organizationRef },
    create: async (order, { paymentMethodId, paymentType, price }) => {
      await purchases.remember();
      const sent = { ...order, paymentMethodId, paymentType, price };
      const { credits, paymentRequest } = await fetchCreditOptionPurchase(sent);
      return { item: credits, paymentRequest };
    },
    find: () => purchases.find(({ creditOptionRef }) => creditOptionRef === creditOptionId),
    describe: () => formatCredits(amount),
    read: async ({ id }) => {
      const { transactionCredits } = await fetchTransactionCreditsGet({ transactionCreditsId: id });
      refreshBuyer();
      return transactionCredits;
    },
  });
}
