import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import { getPriceWithTaxes } from '@/data/money/taxes';
import type { PaymentPrice } from '@/data/records/paymentPrice';

/** Sentences by the unit of the price. */
const priceSentences: Record<
  'purchase' | 'item' | 'seatAndDay' | 'listedSeatAndDay' | 'hour' | 'minutes',
  Record<'both' | 'credits' | 'money', MessageDescriptor>
> = {
  purchase: defineMessages({
    both: { defaultMessage: 'The price is {priceMoney} or {priceCredits}.' },
    credits: { defaultMessage: 'The price is {priceCredits}.' },
    money: { defaultMessage: 'The price is {priceMoney}.' },
  }),
  item: defineMessages({
    both: { defaultMessage: 'The price is {priceMoney} or {priceCredits} per item.' },
    credits: { defaultMessage: 'The price is {priceCredits} per item.' },
    money: { defaultMessage: 'The price is {priceMoney} per item.' },
  }),
  seatAndDay: defineMessages({
    both: {
      id: 'suite-modal-organization-desks-booking-create-price-points-and-money',
      defaultMessage: 'The price is {priceMoney} or {priceCredits} per seat per day.',
    },
    credits: {
      id: 'suite-modal-organization-desks-booking-create-price-points',
      defaultMessage: 'The price is {priceCredits} per seat per day.',
    },
    money: {
      id: 'suite-modal-organization-desks-booking-create-price-money',
      defaultMessage: 'The price is {priceMoney} per seat per day.',
    },
  }),
  listedSeatAndDay: defineMessages({
    both: { defaultMessage: 'The booking price is {priceMoney} or {priceCredits} per seat per day.' },
    credits: { defaultMessage: 'The booking price is {priceCredits} per seat per day.' },
    money: { defaultMessage: 'The booking price is {priceMoney} per seat per day.' },
  }),
  hour: defineMessages({
    both: { defaultMessage: 'The booking price is {priceCredits} or {priceMoney} per hour.' },
    credits: { defaultMessage: 'The booking price is {price} per hour.' },
    money: { defaultMessage: 'The booking price is {price} per hour.' },
  }),
  minutes: defineMessages({
    both: { defaultMessage: 'The booking price is {priceCredits} or {priceMoney} per {duration} minutes.' },
    credits: { defaultMessage: 'The booking price is {price} per {duration} minutes.' },
    money: { defaultMessage: 'The booking price is {price} per {duration} minutes.' },
  }),
};

/** Returns a sentence with the price of one unit. Undefined if there is no price in credits or money. */
export function getPriceSentence({
  duration = 0,
  intl,
  price: { creditsUnitAmount, currencyCode, moneyUnitAmount, taxIsInclusive, taxRate },
  unit = 'purchase',
}: {
  intl: IntlShape;
  price: PaymentPrice;
  unit?: keyof typeof priceSentences;
  /** Length of a unit in minutes. */
  duration?: number;
}): string | undefined {
  const priceCredits = creditsUnitAmount === undefined ? undefined : formatCredits(creditsUnitAmount);
  const priceMoney =
    moneyUnitAmount === undefined
      ? undefined
      : getPriceWithTaxes({
          intl,
          priceLabel: intl.formatNumber(moneyUnitAmount, { style: 'currency', currency: currencyCode }),
          taxEnabled: taxRate !== undefined,
          taxIsInclusive,
          taxRate,
        });
  const price = priceCredits ?? priceMoney;
  if (!price) return undefined;
  const { both, credits, money } = priceSentences[unit];
  const sentence = priceCredits && priceMoney ? both : priceCredits ? credits : money;
  return intl.formatMessage(sentence, { duration, price, priceCredits, priceMoney });
}
