import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/helpers/prices';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { getPriceWithTaxes } from '@/features/payments/rules/taxes';

/** Rooms that are booked for less than an hour show what the shortest booking costs, all others the price of an hour. */
const isPricedByMinutes = (minimumTime: number) => minimumTime < 60;

const getShownPrice = (hourlyPrice: number, minimumTime: number) =>
  isPricedByMinutes(minimumTime) ? (hourlyPrice * minimumTime) / 60 : hourlyPrice;

/** "0.25 ☆ • $2.50 / 15 min"; nothing for a room that is free one way or the other. */
export function displayRoomPriceLabel({
  intl,
  organization,
  room,
  userHasMembershipInNetwork,
}: {
  intl: IntlShape;
  organization: Organization;
  room: Room;
  /** Credits belong to members. */
  userHasMembershipInNetwork: boolean;
}): string | undefined {
  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, minimumTime, moneyPriceDiscounted } = room;
  if ((isMoneyEnabled && !moneyPriceDiscounted) || (isCreditsEnabled && !creditsPriceDiscounted)) return undefined;

  const prices: string[] = [];
  if (isCreditsEnabled && creditsPriceDiscounted && organization.creditsEnabled && userHasMembershipInNetwork)
    prices.push(formatCredits(getShownPrice(creditsPriceDiscounted, minimumTime)));
  if (isMoneyEnabled && moneyPriceDiscounted)
    prices.push(formatMoney(intl, getShownPrice(moneyPriceDiscounted, minimumTime), organization.currencyCode));
  if (!prices.length) return undefined;

  const price = prices.join(' • ');
  return isPricedByMinutes(minimumTime)
    ? intl.formatMessage({ defaultMessage: '{price} / {duration} min' }, { price, duration: minimumTime })
    : intl.formatMessage({ defaultMessage: '{price} / hr' }, { price });
}

interface PriceSentence {
  /** Both the location and the room take credits. */
  creditsEnabled?: boolean;
  currencyCode: string;
  intl: IntlShape;
  minimumTime: number;
  priceCredits?: number;
  priceMoney?: number;
  roomIsMoneyEnabled?: boolean;
  taxEnabled?: boolean;
  taxIsInclusive?: boolean;
  taxRate?: number;
}

/** What the room costs, in a sentence; nothing when it is free. */
export function getRoomBookingPriceSentence({
  creditsEnabled,
  currencyCode,
  intl,
  minimumTime,
  priceCredits = 0,
  priceMoney = 0,
  roomIsMoneyEnabled,
  ...tax
}: PriceSentence): string | undefined {
  const credits =
    creditsEnabled && !(roomIsMoneyEnabled && priceMoney === 0)
      ? formatCredits(getShownPrice(priceCredits, minimumTime))
      : undefined;
  const money =
    roomIsMoneyEnabled && priceMoney !== 0
      ? getPriceWithTaxes({
          intl,
          priceLabel: formatMoney(intl, getShownPrice(priceMoney, minimumTime), currencyCode),
          ...tax,
        })
      : undefined;
  const duration = minimumTime;

  if (credits && money) {
    const prices = { priceCredits: credits, priceMoney: money };
    return isPricedByMinutes(minimumTime)
      ? intl.formatMessage(
          { defaultMessage: 'The booking price is {priceCredits} or {priceMoney} per {duration} minutes.' },
          { ...prices, duration },
        )
      : intl.formatMessage({ defaultMessage: 'The booking price is {priceCredits} or {priceMoney} per hour.' }, prices);
  }
  const price = credits ?? money;
  if (!price) return undefined;
  return isPricedByMinutes(minimumTime)
    ? intl.formatMessage(
        { defaultMessage: 'The booking price is {price} per {duration} minutes.' },
        { price, duration },
      )
    : intl.formatMessage({ defaultMessage: 'The booking price is {price} per hour.' }, { price });
}

const formatMoney = (intl: IntlShape, amount: number, currency: string) =>
  intl.formatNumber(amount, { style: 'currency', currency });
