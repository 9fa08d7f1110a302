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
import { getBilledLine, getBookingPriceCredits, getBookingPriceMoney } from './bookingChanges';
import type { BookingRange } from './bookingRange';

/** The price of a booking as an administrator's field takes it. */
export interface EditablePrice {
  name: keyof BookingPriceFields;
  /** A currency's code, or the sign of credits. */
  currency: string;
  taxIsInclusive?: boolean;
  taxRate?: number;
}

/**
 * The price that can be changed; none for bookings that were free, paid by card or with day passes, or are on no invoice
 * any more.
 */
export function getEditablePrice(booking: RoomBooking): EditablePrice | undefined {
  const { paymentType, transaction } = booking;
  const name = getPriceFieldName(paymentType);
  if (name === 'priceCredits') return { name, currency: CREDITS_EMOJI };
  const { id, currencyCode = '', item } = transaction?.money ?? {};
  const paid = paymentTypeIsBill(paymentType) ? getBilledLine(booking) : id && { ...item, currencyCode };
  if (!name || !paid) return undefined;
  return { name, currency: paid.currencyCode, taxIsInclusive: paid.taxIsInclusive, taxRate: paid.taxRate };
}

/** What the fields hold at first. */
export function getBookingPrices({ billItem, transaction }: RoomBooking): BookingPriceFields {
  const credits = transaction?.credits?.amount;
  const money = transaction?.money?.item?.amount ?? billItem?.amount;
  return {
    priceCredits: credits === undefined ? '' : String(Math.abs(credits)),
    priceMoney: money === undefined ? '' : String(money),
  };
}

/** What an edited booking would cost at the room's price of today. */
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

/** Helps an administrator with the price: "Estimated price: €24.00. The amount excluding 19% tax." */
export function getPriceInputTextHelper({
  estimate,
  intl,
  price: { currency, name, taxIsInclusive, taxRate },
}: {
  estimate: PriceEstimate;
  intl: IntlShape;
  price: EditablePrice;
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

/** What a booker will pay or get back for the change; nothing while the price stays. An invoice may not be paid yet. */
export function getPriceChangeNotice({
  booking,
  estimate,
  intl,
}: {
  booking: RoomBooking;
  estimate: PriceEstimate;
  intl: IntlShape;
}): string | undefined {
  const { billItem, transaction } = booking;
  const name = getPriceFieldName(booking.paymentType);
  const tell = (difference: number, price: string) => {
    if (difference > 0) return intl.formatMessage({ defaultMessage: 'You will pay {price} extra.' }, { price });
    if (difference < 0 && billItem)
      return intl.formatMessage({ defaultMessage: 'The booking will cost {price} less.' }, { price });
    if (difference < 0) return intl.formatMessage({ defaultMessage: 'You will get {price} refund.' }, { price });
  };

  if (name === 'priceCredits' && estimate.credits !== undefined) {
    const difference = getPriceCredits(estimate.credits - Math.abs(transaction?.credits?.amount ?? 0));
    return tell(difference, formatCredits(Math.abs(difference)));
  }
  if (name === 'priceMoney' && billItem && estimate.money !== undefined) {
    const { currencyCode, grossAmount, taxIsInclusive, taxRate } = billItem;
    const price = getGrossPrice({ price: estimate.money, taxEnabled: taxRate !== undefined, taxIsInclusive, taxRate });
    // Both are charged in full cents, and so is what lies between them.
    const difference = roundSum(getPriceRoundedToCurrencyFraction(price, currencyCode) - grossAmount);
    return tell(difference, intl.formatNumber(Math.abs(difference), { style: 'currency', currency: currencyCode }));
  }
}
