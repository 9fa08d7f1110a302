import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatCredits } from '@/data/money/prices';
import type { CreditOption } from '@/data/records/creditOption';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import { fetchCreditOptionPurchase } from '../api/fetchCreditOptionPurchase';
import { fetchTransactionCreditsGet } from '../api/fetchTransaction';
import { findPurchasedCredits, type RequestedCreditPurchase } from '../api/findTransaction';
import type { PurchaseDefinition } from '../checkout/purchaseDefinition';
import type { ShownGoods } from '../checkout/useGoodsForSale';
import { usePurchase } from '../checkout/usePurchase';
import type { Quote } from '../checkout/useQuote';
import type { PayerIds } from '../frames/PayerLoadGate';
import { useRefetchPayer } from './useRefetchPayer';

/** Describes purchases of credit packages, so that `usePurchase` can search for their results. */
export const createCreditPurchaseDefinition = (
  organizationId: string,
): PurchaseDefinition<TransactionCredits, RequestedCreditPurchase> => ({
  subject: `/credit_options/${organizationId}`,
  find: findPurchasedCredits,
  describe: ({ amount }) => formatCredits(amount),
});

/** Buys a credit package, and refetches the balance of the buyer. */
export function useCreditPurchase(
  { amount, id }: CreditOption,
  { companyRef, membershipRefOwner }: PayerIds,
  goods: ShownGoods,
  quote: Quote,
) {
  const { organization } = useOrganizationContext();
  const refreshBuyer = useRefetchPayer({ companyRef, membershipRefOwner });

  return usePurchase<TransactionCredits, RequestedCreditPurchase>({
    definition: createCreditPurchaseDefinition(organization.id),
    goods,
    quote,
    order: { companyRef, creditOption: { amount, id }, membershipRefOwner, organizationRef: organization.id },
    create: async ({ creditOption, ...order }, { paymentMethodId, paymentType, price, seen }, unconfirmedRequest) => {
      const payment = { paymentMethodId, paymentType, price, seen, unconfirmedRequest };
      const sent = { ...order, creditOptionId: creditOption.id, ...payment };
      const { credits, paymentRequest } = await fetchCreditOptionPurchase(sent);
      return { item: credits, paymentRequest };
    },
    refetch: async (bought) => {
      const { transactionCredits } = await fetchTransactionCreditsGet({ transactionCreditsId: bought.id });
      refreshBuyer();
      return transactionCredits;
    },
  });
}
