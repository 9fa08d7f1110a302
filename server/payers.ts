import { EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID } from '@/data/api/exceptions';
import { getPriceCredits } from '@/data/helpers/prices';
import { PAYMENT_TYPE_CREDITS_COMPANY } from '@/data/records/paymentType';
import type { Data } from './data/data';
import { Refusal } from './refusal';

/** Who pays at a location for what a person buys: they themselves, or their company. */
export function findPayers(data: Data, organizationRef: string, userRef: string) {
  const membership = data.memberships.find(
    (each) => each.type === 'member' && each.organizationRef === organizationRef && each.userRef === userRef,
  );
  const company = data.companies.find(({ id, deleteDate }) => id === membership?.companyRef && !deleteDate);
  return { membership, company };
}

/** Adds to the credits that pay, or takes from them what is there: first those that lapse. */
export function changeCredits(
  data: Data,
  organizationRef: string,
  userRef: string,
  paymentType: string,
  amount: number,
) {
  const { membership, company } = findPayers(data, organizationRef, userRef);
  const payer = paymentType === PAYMENT_TYPE_CREDITS_COMPANY ? company : membership;
  const balance = getPriceCredits((payer?.creditsBalance ?? 0) + amount);
  if (!payer || balance < 0) throw new Refusal(EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID, 'Not enough credits.');
  const permanent = Math.min(payer.creditsBalancePermanent ?? balance, balance);
  Object.assign(payer, {
    creditsBalance: balance,
    creditsBalancePermanent: permanent,
    creditsBalanceExpiring: getPriceCredits(balance - permanent),
  });
}
