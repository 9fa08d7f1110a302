import type { IntlShape } from 'react-intl';
import { formatChargedPrice } from '@/data/money/prices';
import { getPaymentUnit } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { BookingCost } from './bookingCost';

/** Formats the label of the book button, such as "Book for €12.00". Money prices include the tax. */
export function getBookingButtonLabel({
  cost: { credits, dayPasses, moneyGross },
  currencyCode,
  intl,
  paymentMethod,
}: {
  cost: BookingCost;
  currencyCode: string;
  intl: IntlShape;
  paymentMethod: PaymentMethodOption | undefined;
}): string {
  const type = paymentMethod?.type;
  if (type === PAYMENT_TYPE_FREE || (moneyGross === 0 && getPaymentUnit(type) === 'money'))
    return intl.formatMessage({
      id: 'suite-modal-organization-bookings-booking-create-book-for-free',
      defaultMessage: 'Book for free',
    });
  const price = formatChargedPrice(intl, type, { credits, dayPasses, money: moneyGross, currencyCode });
  return price
    ? intl.formatMessage(
        { id: 'suite-modal-organization-bookings-booking-create-book-for-cash', defaultMessage: 'Book for {price}' },
        { price },
      )
    : intl.formatMessage({ id: 'suite-modal-organization-bookings-booking-create-book', defaultMessage: 'Book' });
}
