import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { findMembershipOfUser, type RequestContext } from '../../access';
import { serializeSoldItem } from '../../money/soldItems';
import { ownOrigin } from '../../ownOrigin';
import { serializeParticipant, serializeUser } from '../../people';
import type { CreditsMovement, DayPassesMovement, MoneyMovement, Movement } from './data';

export const serializeCredits = (context: RequestContext, movement: CreditsMovement): TransactionCredits => ({
  ...serializeMovement(context, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
  creditOptionRef: movement.creditOptionRef,
  // Other members of the company can see the purchase of credits, but not the card that has paid.
  transaction: movement.createdByRef === context.viewer?.userRef ? movement.transaction : undefined,
  status: movement.transaction?.money?.status,
});

export const serializeDayPasses = (context: RequestContext, movement: DayPassesMovement): TransactionDayPasses => ({
  ...serializeMovement(context, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
});

export function serializeMoney(context: RequestContext, movement: MoneyMovement): TransactionMoney {
  const { id, money, refund, errorDescription } = movement;
  return {
    ...serializeMovement(context, movement),
    ...describeMoney(movement),
    refund,
    errorDescription,
    receiptPdfUrl: money.status === 'APPROVED' ? `${ownOrigin}/api/transactions/v1.2/money/${id}/receipt` : undefined,
  };
}

/** Payment details for histories and reports. */
export const describeMoney = ({ money, type }: MoneyMovement) => ({
  type,
  amount: money.amount,
  currency: money.currencyCode,
  status: money.status,
  paymentMethodLabel: money.paymentMethodLabel,
  // `PAYMENT_TYPE_STRIPE_CARD` becomes `STRIPE_PAYMENT_TYPE`.
  paymentType: (money.paymentType ?? '').replace(/^PAYMENT_TYPE_(.+?)(_CARD)?$/, '$1_PAYMENT_TYPE'),
});

function serializeMovement(context: RequestContext, movement: Movement) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef } = movement;
  const owner = findMembershipOfUser(context.data, organizationRef, userRef);
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: serializeUser(context, createdByRef),
    membershipRefCreatedBy: serializeParticipant(context, organizationRef, createdByRef)?.membershipRef,
    ...serializeSoldItem(context, movement),
  };
}
