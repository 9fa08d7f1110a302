import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { findMembershipOfUser, type RequestContext } from '../../access';
import { serializeSoldItem } from '../../money/soldItems';
import { originPlaceholder } from '../../originPlaceholder';
import { serializeUser, serializeUserAtLocation } from '../../people';
import type {
  StoredCreditsTransaction,
  StoredDayPassesTransaction,
  StoredMoneyTransaction,
  StoredTransaction,
} from './data';

export const serializeCreditsTransaction = (
  context: RequestContext,
  stored: StoredCreditsTransaction,
): TransactionCredits => ({
  ...serializeTransaction(context, stored),
  type: stored.type,
  amount: stored.amount,
  description: stored.description ?? '',
  creditOptionRef: stored.creditOptionRef,
  // Other members of the company can see the purchase of credits, but not the card that has paid.
  transaction: stored.createdByRef === context.viewer?.userRef ? stored.transaction : undefined,
  status: stored.transaction?.money?.status,
});

export const serializeDayPassesTransaction = (
  context: RequestContext,
  stored: StoredDayPassesTransaction,
): TransactionDayPasses => ({
  ...serializeTransaction(context, stored),
  type: stored.type,
  amount: stored.amount,
  description: stored.description ?? '',
});

export function serializeMoneyTransaction(context: RequestContext, stored: StoredMoneyTransaction): TransactionMoney {
  const { id, money, refund, errorDescription } = stored;
  return {
    ...serializeTransaction(context, stored),
    ...getPaymentDetails(stored),
    refund,
    errorDescription,
    receiptPdfUrl:
      money.status === 'APPROVED' ? `${originPlaceholder}/api/transactions/v1.2/money/${id}/receipt` : undefined,
  };
}

/** Payment details for histories and reports. */
export const getPaymentDetails = ({ money, type }: StoredMoneyTransaction) => ({
  type,
  amount: money.amount,
  currency: money.currencyCode,
  status: money.status,
  paymentMethodLabel: money.paymentMethodLabel,
  // `PAYMENT_TYPE_STRIPE_CARD` becomes `STRIPE_PAYMENT_TYPE`.
  paymentType: (money.paymentType ?? '').replace(/^PAYMENT_TYPE_(.+?)(_CARD)?$/, '$1_PAYMENT_TYPE'),
});

function serializeTransaction(context: RequestContext, stored: StoredTransaction) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef } = stored;
  const owner = findMembershipOfUser(context.data, organizationRef, userRef);
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: serializeUser(context, createdByRef),
    membershipRefCreatedBy: serializeUserAtLocation(context, organizationRef, createdByRef)?.membershipRef,
    ...serializeSoldItem(context, stored),
  };
}
