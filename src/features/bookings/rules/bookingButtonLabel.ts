import type { IntlShape } from 'react-intl';
import {
  paymentTypeIsBill,
  paymentTypeIsCard,
  paymentTypeIsCredits,
  paymentTypeIsDayPasses,
  paymentTypeIsExternal,
} from '@/data/helpers/paymentTypes';
import { formatCredits, formatDayPasses } from '@/data/helpers/prices';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { BookingCost } from './typedPrices';

/** "Book for €12.00"; the price as the payer is charged it. */
export function getBookingButtonLabel({
  cost: { credits, dayPasses, moneyGross },
  currencyCode,
  intl,
  paymentMethod,
}: {
  cost: BookingCost;
  /** The location's. */
  currencyCode: string;
  intl: IntlShape;
  paymentMethod: PaymentMethodOption | undefined;
}): string {
  const type = paymentMethod?.type;
  const free = () =>
    intl.formatMessage({
      id: 'suite-modal-organization-bookings-booking-create-book-for-free',
      defaultMessage: 'Book for free',
    });
  const priced = (price: string) =>
    intl.formatMessage(
      { id: 'suite-modal-organization-bookings-booking-create-book-for-cash', defaultMessage: 'Book for {price}' },
      { price },
    );

  if (type === PAYMENT_TYPE_FREE) return free();
  if (paymentTypeIsCredits(type) && credits !== undefined) return priced(formatCredits(credits));
  if (paymentTypeIsDayPasses(type) && dayPasses !== undefined) return priced(formatDayPasses({ dayPasses, intl }));

  const isMoney = paymentTypeIsExternal(type) || paymentTypeIsBill(type) || paymentTypeIsCard(type);
  if (!isMoney || moneyGross === undefined)
    return intl.formatMessage({ id: 'suite-modal-organization-bookings-booking-create-book', defaultMessage: 'Book' });
  if (moneyGross === 0) return free();
  return priced(intl.formatNumber(moneyGross, { style: 'currency', currency: currencyCode }));
}
