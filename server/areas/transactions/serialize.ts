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
  movement: StoredCreditsTransaction,
): TransactionCredits => ({
  ...serializeTransaction(context, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
  creditOptionRef: movement.creditOptionRef,
  // Other members of the company can see the purchase of credits, but not the card that has paid.
  transaction: movement.createdByRef === context.viewer?.userRef ? movement.transaction : undefined,
  status: movement.transaction?.money?.status,
});

export const serializeDayPassesTransaction = (
  context: RequestContext,
  movement: StoredDayPassesTransaction,
): TransactionDayPasses => ({
  ...serializeTransaction(context, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
});

export function serializeMoneyTransaction(context: RequestContext, movement: StoredMoneyTransaction): TransactionMoney {
  const { id, money, refund, errorDescription } = movement;
  return {
    ...serializeTransaction(context, movement),
    ...getPaymentDetails(movement),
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

function serializeTransaction(context: RequestContext, movement: StoredTransaction) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef } = movement;
  const owner = findMembershipOfUser(context.data, organizationRef, userRef);
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: serializeUser(context, createdByRef),
    membershipRefCreatedBy: serializeUserAtLocation(context, organizationRef, createdByRef)?.membershipRef,
    ...serializeSoldItem(context, movement),
  };
}
