import { paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';

/** The first way to pay that isn't an empty balance; with nothing but those, the first. */
export function getPaymentMethodDefault<Option extends PaymentMethodOption>(
  paymentMethods: Option[],
): Option | undefined {
  const isUsable = ({ type, balance = 0 }: Option) =>
    balance > 0 || !(paymentTypeIsCredits(type) || paymentTypeIsDayPasses(type));
  return paymentMethods.find(isUsable) ?? paymentMethods[0];
}
