import type { IntlShape } from 'react-intl';
import { parseNumberFromString } from '@/data/helpers/numbers';
import {
  paymentTypeIsBill,
  paymentTypeIsCard,
  paymentTypeIsCredits,
  paymentTypeIsExternal,
} from '@/data/helpers/paymentTypes';
import { formatCredits } from '@/data/helpers/prices';
import type { Organization } from '@/data/records/organization';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { BookingPrices } from '@/features/bookings/rules/typedPrices';
import { getGrossPrice } from '@/features/payments/rules/taxes';

/** "Book for €12.00"; the price as the payer is charged it. */
export function getRoomBookingCreateButtonLabel({
  intl,
  organization,
  paymentMethod,
  priceCredits,
  priceMoney,
}: BookingPrices & {
  intl: IntlShape;
  organization: Organization;
  paymentMethod: PaymentMethodOption | undefined;
}): string {
  const type = paymentMethod?.type;
  const free = () => intl.formatMessage({ defaultMessage: 'Book for free' });
  const priced = (price: string) => intl.formatMessage({ defaultMessage: 'Book for {price}' }, { price });
  if (type === PAYMENT_TYPE_FREE) return free();

  const credits = parseNumberFromString(priceCredits);
  if (paymentTypeIsCredits(type) && credits !== undefined) return priced(formatCredits(credits));

  const price = parseNumberFromString(priceMoney);
  const isMoney = paymentTypeIsExternal(type) || paymentTypeIsBill(type) || paymentTypeIsCard(type);
  if (!isMoney || price === undefined) return intl.formatMessage({ defaultMessage: 'Book' });
  if (price === 0) return free();
  const { currencyCode, taxEnabled, taxIsInclusive, taxRate } = organization;
  const gross = getGrossPrice({ price, taxEnabled, taxIsInclusive, taxRate });
  return priced(intl.formatNumber(gross, { style: 'currency', currency: currencyCode }));
}
