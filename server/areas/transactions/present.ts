import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { type Asking, findMembershipOf } from '../../access';
import { presentSold } from '../../money/sold';
import { ownOrigin } from '../../ownOrigin';
import { presentPerson, presentUser } from '../../people';
import type { CreditsMovement, DayPassesMovement, MoneyMovement, Movement } from './data';

export const presentCredits = (asking: Asking, movement: CreditsMovement): TransactionCredits => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
  creditOptionRef: movement.creditOptionRef,
  // The others of a company read that credits were bought, but not with whose card.
  transaction: movement.createdByRef === asking.viewer?.userRef ? movement.transaction : undefined,
  status: movement.transaction?.money?.status,
});

export const presentDayPasses = (asking: Asking, movement: DayPassesMovement): TransactionDayPasses => ({
  ...presentMovement(asking, movement),
  type: movement.type,
  amount: movement.amount,
  description: movement.description ?? '',
});

export function presentMoney(asking: Asking, movement: MoneyMovement): TransactionMoney {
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

function presentMovement(asking: Asking, movement: Movement) {
  const { id, date, organizationRef, companyRef, userRef, createdByRef } = movement;
  const owner = findMembershipOf(asking.data, organizationRef, userRef);
  return {
    id,
    date,
    organizationRef,
    companyRef,
    membershipRefOwner: companyRef || !owner ? undefined : String(owner.id),
    userCreatedBy: presentUser(asking, createdByRef),
    membershipRefCreatedBy: presentPerson(asking, organizationRef, createdByRef)?.membershipRef,
    ...presentSold(asking, movement),
  };
}
