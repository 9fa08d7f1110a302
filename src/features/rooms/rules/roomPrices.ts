import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { Room } from '@/data/records/room';
import { join } from '@/data/texts/texts';
import { getPriceSentence } from '@/features/payments/rules/priceSentence';

/** Whether to show the price of the shortest booking instead of the price per hour. */
const isPricedByMinutes = (minimumTime: number) => minimumTime < 60;

const getPriceOfShortestBooking = (hourlyPrice: number, minimumTime: number) =>
  isPricedByMinutes(minimumTime) ? (hourlyPrice * minimumTime) / 60 : hourlyPrice;

/**
 * Whether a room is free for the viewer: it costs 0 credits or no money, or has no price at all. A room that only costs
 * credits isn't free if the location no longer accepts credits.
 */
export function isRoomFree(room: Room, { creditsEnabled }: Pick<Organization, 'creditsEnabled'>) {
  const credits = room.isCreditsEnabled ? room.creditsPriceDiscounted : undefined;
  const money = room.isMoneyEnabled ? room.moneyPriceDiscounted : undefined;
  return (creditsEnabled && credits === 0) || money === 0 || (!credits && !money);
}

/** Formats the price of a room, such as "0.25 ☆ • $2.50 / 15 min". Undefined if the room is free. */
export function displayRoomPriceLabel({
  intl,
  organization,
  room,
  userHasMembershipInNetwork,
}: {
  intl: IntlShape;
  organization: Organization;
  room: Room;
  /** Only members can pay with credits. */
  userHasMembershipInNetwork: boolean;
}): string | undefined {
  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, minimumTime, moneyPriceDiscounted } = room;
  if (isRoomFree(room, organization)) return undefined;

  const prices: string[] = [];
  if (isCreditsEnabled && creditsPriceDiscounted && organization.creditsEnabled && userHasMembershipInNetwork)
    prices.push(formatCredits(getPriceOfShortestBooking(creditsPriceDiscounted, minimumTime)));
  if (isMoneyEnabled && moneyPriceDiscounted)
    prices.push(
      formatMoney(intl, getPriceOfShortestBooking(moneyPriceDiscounted, minimumTime), organization.currencyCode),
    );
  if (!prices.length) return undefined;

  const price = prices.join(' • ');
  return isPricedByMinutes(minimumTime)
    ? intl.formatMessage({ defaultMessage: '{price} / {duration} min' }, { price, duration: minimumTime })
    : intl.formatMessage({ defaultMessage: '{price} / hr' }, { price });
}

/** Formats the price per hour without discounts, such as "2 ☆ • $20.00 / hr". */
export function getRoomListPrice(intl: IntlShape, { creditsEnabled, currencyCode }: Organization, room: Room) {
  const { isCreditsEnabled, isMoneyEnabled, moneyPriceDiscounted = 0, priceCredits = 0, priceMoney = 0 } = room;
  const price = join(
    [
      creditsEnabled && isCreditsEnabled && formatCredits(priceCredits),
      isMoneyEnabled && moneyPriceDiscounted > 0 && formatMoney(intl, priceMoney, currencyCode),
    ],
    ' • ',
  );
  return price ? intl.formatMessage({ defaultMessage: '{price} / hr' }, { price }) : undefined;
}

/**
 * Formats the price of a room as a sentence. Undefined if the price in money is 0, or if there is no price at all.
 * `price` is per hour.
 */
export function getRoomBookingPriceSentence({
  intl,
  minimumTime,
  price,
}: {
  intl: IntlShape;
  minimumTime: number;
  price: PaymentPrice;
}): string | undefined {
  const { creditsUnitAmount, moneyUnitAmount } = price;
  if (moneyUnitAmount === 0) return undefined;
  const getShown = (amount?: number) =>
    amount === undefined ? undefined : getPriceOfShortestBooking(amount, minimumTime);
  return getPriceSentence({
    intl,
    price: { ...price, creditsUnitAmount: getShown(creditsUnitAmount), moneyUnitAmount: getShown(moneyUnitAmount) },
    unit: isPricedByMinutes(minimumTime) ? 'minutes' : 'hour',
    duration: minimumTime,
  });
}

const formatMoney = (intl: IntlShape, amount: number, currency: string) =>
  intl.formatNumber(amount, { style: 'currency', currency });
