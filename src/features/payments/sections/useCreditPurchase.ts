import { formatCredits } from '@/data/helpers/prices';
import { usePlace } from '@/data/hooks/place';
import type { CreditOption } from '@/data/records/creditOption';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import { fetchCreditOptionPurchase } from '../api/fetchCreditOptionPurchase';
import { fetchTransactionCreditsGet } from '../api/fetchTransaction';
import { findBoughtCredits, type SentCreditPurchase } from '../api/findTransaction';
import type { Orders } from '../checkout/orders';
import type { SeenGoods } from '../checkout/useGoods';
import { usePurchase } from '../checkout/usePurchase';
import type { Quote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLadder';
import { usePayerRefresh } from './usePayerRefresh';

/** The packages of credits at a location. */
export const getCreditOrders = (organizationId: string): Orders<TransactionCredits, SentCreditPurchase> => ({
  subject: `/credit_options/${organizationId}`,
  find: findBoughtCredits,
  describe: ({ amount }) => formatCredits(amount),
});

/** Buys a package of credits, and keeps the balance of the buyer up to date. */
export function useCreditPurchase(
  { amount, id }: CreditOption,
  { companyRef, membershipRefOwner }: PayerIds,
  goods: SeenGoods,
  quote: Quote,
) {
  const { organization } = usePlace();
  const refreshBuyer = usePayerRefresh({ companyRef, membershipRefOwner });

  return usePurchase<TransactionCredits, SentCreditPurchase>({
    orders: getCreditOrders(organization.id),
    goods,
    quote,
    order: { companyRef, creditOption: { amount, id }, membershipRefOwner, organizationRef: organization.id },
    create: async ({ creditOption, ...order }, { paymentMethodId, paymentType, price, seen }, intention) => {
      const payment = { paymentMethodId, paymentType, price, seen, intention };
      const sent = { ...order, creditOptionId: creditOption.id, ...payment };
      const { credits, paymentRequest } = await fetchCreditOptionPurchase(sent);
      return { item: credits, paymentRequest };
    },
    read: async (bought) => {
      const { transactionCredits } = await fetchTransactionCreditsGet({ transactionCreditsId: bought.id });
      refreshBuyer();
      return transactionCredits;
    },
  });
}
