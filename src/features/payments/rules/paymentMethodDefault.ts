import { paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';

/**
 * Returns the first payment method that isn't an empty balance. If there are only empty balances, returns the first
 * one.
 */
export function getPaymentMethodDefault<Option extends PaymentMethodOption>(
  paymentMethods: Option[],
): Option | undefined {
  const isUsable = ({ type, balance = 0 }: Option) =>
    balance > 0 || !(paymentTypeIsCredits(type) || paymentTypeIsDayPasses(type));
  return paymentMethods.find(isUsable) ?? paymentMethods[0];
}
