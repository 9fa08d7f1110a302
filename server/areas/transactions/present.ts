import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { findMembershipOfUser, type RequestContext } from '../../access';
import { presentSoldItem } from '../../money/soldItems';
import { ownOrigin } from '../../ownOrigin';
import { presentParticipant, presentUser } from '../../people';
import type { CreditsMovement, DayPassesMovement, MoneyMovement, Movement } from './data';

export const presentCredits = (asking: RequestContext, movement: CreditsMovement): TransactionCredits => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
  creditOptionRef: movement.creditOptionRef,
  // The others of a company read that credits were bought, but not with whose card.
  transaction: movement.createdByRef === asking.viewer?.userRef ? movement.transaction : undefined,
  status: movement.transaction?.money?.status,
});

export const presentDayPasses = (asking: RequestContext, movement: DayPassesMovement): TransactionDayPasses => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
});

export function presentMoney(asking: RequestContext, movement: MoneyMovement): TransactionMoney {
  const { id, money, refund, errorDescription } = movement;
  return {
    ...presentMovement(asking, movement),
    ...describeMoney(movement),
    refund,
    errorDescription,
    receiptPdfUrl: money.status === 'APPROVED' ? `${ownOrigin}/api/transactions/v1.2/money/${id}/receipt` : undefined,
  };
}

/** What histories and reports tell of the money itself. */
export const describeMoney = ({ money, type }: MoneyMovement) => ({
  type,
  amount: money.amount,
  currency: money.currencyCode,
  status: money.status,
  paymentMethodLabel: money.paymentMethodLabel,
  // "PAYMENT_TYPE_STRIPE_CARD" is "STRIPE_PAYMENT_TYPE" here.
  paymentType: (money.paymentType ?? '').replace(/^PAYMENT_TYPE_(.+?)(_CARD)?$/, '$1_PAYMENT_TYPE'),
});

function presentMovement(asking: RequestContext, movement: Movement) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef } = movement;
  const owner = findMembershipOfUser(asking.data, organizationRef, userRef);
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: presentUser(asking, createdByRef),
    membershipRefCreatedBy: presentParticipant(asking, organizationRef, createdByRef)?.membershipRef,
    ...presentSoldItem(asking, movement),
  };
}
