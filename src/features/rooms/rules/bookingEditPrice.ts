import type { IntlShape } from 'react-intl';
import { paymentTypeIsBill } from '@/data/money/paymentTypes';
import {
  CREDITS_EMOJI,
  formatCredits,
  getPriceCredits,
  getPriceRoundedToCurrencyFraction,
  roundSum,
} from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import type { RoomBooking } from '@/data/records/roomBooking';
import { formatRate } from '@/data/texts/numbers';
import { type BookingPriceFields, getPriceFieldName } from '@/features/bookings/rules/bookingCost';
import type { RoomPrice } from '../api/fetchRoomPriceGet';
import { getBookingBillItem, getBookingPriceCredits, getBookingPriceMoney } from './bookingChanges';
import type { BookingRange } from './bookingRange';

export interface EditablePriceField {
  name: keyof BookingPriceFields;
  /** Currency code, or the emoji for credits. */
  currency: string;
  taxIsInclusive?: boolean;
  taxRate?: number;
}

/**
 * Returns the price that admins can edit. Undefined for bookings that were free, paid by card or with day passes, or
 * removed from their invoice.
 */
export function getEditablePriceField(booking: RoomBooking): EditablePriceField | undefined {
  const { paymentType, transaction } = booking;
  const name = getPriceFieldName(paymentType);
  if (name === 'priceCredits') return { name, currency: CREDITS_EMOJI };
  const { id, currencyCode = '', item } = transaction?.money ?? {};
  const paid = paymentTypeIsBill(paymentType) ? getBookingBillItem(booking) : id && { ...item, currencyCode };
  if (!name || !paid) return undefined;
  return { name, currency: paid.currencyCode, taxIsInclusive: paid.taxIsInclusive, taxRate: paid.taxRate };
}

export function getBookingPriceFields({ billItem, transaction }: RoomBooking): BookingPriceFields {
  const credits = transaction?.credits?.amount;
  const money = transaction?.money?.item?.amount ?? billItem?.amount;
  return {
    priceCredits: credits === undefined ? '' : String(Math.abs(credits)),
    priceMoney: money === undefined ? '' : String(money),
  };
}

/** Price of an edited booking, based on the current price of the room. */
export interface PriceEstimate {
  credits?: number;
  money?: number;
}

export function getPriceEstimate(hourly: RoomPrice | undefined, { from, to }: BookingRange): PriceEstimate {
  const times = { bookingTimeFromMsec: from, bookingTimeToMsec: to };
  return {
    credits: getBookingPriceCredits({ ...times, priceCredits: hourly?.credits }),
    money: getBookingPriceMoney({ ...times, priceMoney: hourly?.money }),
  };
}

/** Formats the help text of the price field, such as "Estimated price: €24.00. The amount excluding 19% tax." */
export function getPriceInputTextHelper({
  estimate,
  intl,
  price: { currency, name, taxIsInclusive, taxRate },
}: {
  estimate: PriceEstimate;
  intl: IntlShape;
  price: EditablePriceField;
}): string | undefined {
  const label = (price: string) =>
    intl.formatMessage({ defaultMessage: 'Estimated price: {currency}' }, { currency: price });
  if (name === 'priceCredits')
    return estimate.credits === undefined ? undefined : label(formatCredits(estimate.credits));

  const hasTaxOnTop = taxRate !== undefined && taxRate > 0 && !taxIsInclusive;
  const parts = [
    estimate.money !== undefined && label(intl.formatNumber(estimate.money, { style: 'currency', currency })),
    hasTaxOnTop &&
      intl.formatMessage(
        { defaultMessage: 'The amount excluding {taxRate}% tax.' },
        { taxRate: formatRate(intl, taxRate) },
      ),
  ];
  return parts.filter(Boolean).join('. ') || undefined;
}

/**
 * Describes the price difference of an edit for the booker. Undefined if the price stays the same. A lower price isn't
 * called a refund for invoices, because they may not be paid yet.
 */
export function getPriceChangeNotice({
  booking,
  estimate,
  intl,
}: {
  booking: RoomBooking;
  estimate: PriceEstimate;
  intl: IntlShape;
}): string | undefined {
  const { paymentType, transaction } = booking;
  const billItem = getBookingBillItem(booking);
  const name = getPriceFieldName(paymentType);
  const describe = (difference: number, price: string) => {
    if (difference > 0) return intl.formatMessage({ defaultMessage: 'You will pay {price} extra.' }, { price });
    if (difference < 0 && billItem)
      return intl.formatMessage({ defaultMessage: 'The booking will cost {price} less.' }, { price });
    if (difference < 0) return intl.formatMessage({ defaultMessage: 'You will get {price} refund.' }, { price });
  };

  // Round prices before subtracting, as they are charged.
  if (name === 'priceCredits' && estimate.credits !== undefined) {
    const difference = roundSum(getPriceCredits(estimate.credits) - Math.abs(transaction?.credits?.amount ?? 0));
    return describe(difference, formatCredits(Math.abs(difference)));
  }
  if (name === 'priceMoney' && billItem && estimate.money !== undefined) {
    const { currencyCode, grossAmount, taxIsInclusive, taxRate } = billItem;
    const price = getGrossPrice({ price: estimate.money, taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate });
    const difference = roundSum(getPriceRoundedToCurrencyFraction(price, currencyCode) - grossAmount);
    return describe(difference, intl.formatNumber(Math.abs(difference), { style: 'currency', currency: currencyCode }));
  }
}
