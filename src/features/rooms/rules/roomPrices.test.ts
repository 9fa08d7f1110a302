import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { displayRoomPriceLabel, getRoomBookingPriceSentence } from './roomPrices';

const intl = createIntl({ locale: 'en' });

/** Creates a room with prices per hour. Undefined prices are disabled. */
const createRoom = (minimumTime: number, credits?: number, money?: number) =>
  ({
    minimumTime,
    isCreditsEnabled: credits !== undefined,
    creditsPriceDiscounted: credits,
    isMoneyEnabled: money !== undefined,
    moneyPriceDiscounted: money,
  }) as Room;

test.each([
  ['in credits and money for the shortest booking', createRoom(15, 1, 10), true, '0.25 ☆ • $2.50 / 15 min'],
  ['in rounded credits', createRoom(20, 1), true, '0.333 ☆ / 20 min'],
  ['per hour if the shortest booking is an hour or longer', createRoom(90, 1, 10), true, '1 ☆ • $10.00 / hr'],
  ['only in money for nonmembers', createRoom(60, 1, 10), false, '$10.00 / hr'],
  ['as undefined for nonmembers if the room only accepts credits', createRoom(60, 1), false, undefined],
  ['as undefined if the room costs 0 credits', createRoom(60, 0, 10), true, undefined],
  ['as undefined if the room costs no money', createRoom(60, 1, 0), true, undefined],
])('formats the price of a room %s', (_, room, userHasMembershipInNetwork, label) => {
  const organization = { creditsEnabled: true, currencyCode: 'USD' } as Organization;
  // Disabled prices are still stored.
  const { creditsPriceDiscounted = 7, moneyPriceDiscounted = 70 } = room;
  const priced = { ...room, creditsPriceDiscounted, moneyPriceDiscounted };
  expect(displayRoomPriceLabel({ intl, organization, room: priced, userHasMembershipInNetwork })).toBe(label);
});

test("shows the price in money if a room costs 0 credits, but the location doesn't accept credits", () => {
  const organization = { creditsEnabled: false, currencyCode: 'USD' } as Organization;
  const priced = { intl, organization, room: createRoom(60, 0, 10), userHasMembershipInNetwork: true };
  expect(displayRoomPriceLabel(priced)).toBe('$10.00 / hr');
});

test.each([
  ['The booking price is 0.5 ☆ or $5.00 (excl. 20% tax) per 30 minutes.', createRoom(30, 1, 10)],
  ['The booking price is 0 ☆ or $10.00 (excl. 20% tax) per hour.', createRoom(60, 0, 10)],
  ['The booking price is 0.25 ☆ per 15 minutes.', createRoom(15, 1)],
  ['The booking price is $10.00 (excl. 20% tax) per hour.', createRoom(60, undefined, 10)],
  [undefined, createRoom(60, 1, 0)],
  [undefined, createRoom(60)],
])('formats the price of a room as the sentence "%s"', (sentence, room) => {
  const { creditsPriceDiscounted: creditsUnitAmount, minimumTime, moneyPriceDiscounted: moneyUnitAmount } = room;
  const price = { creditsUnitAmount, currencyCode: 'USD', moneyUnitAmount, taxIsInclusive: false, taxRate: 20 };
  const text = getRoomBookingPriceSentence({ intl, minimumTime, price });
  expect(text).toBe(sentence);
});
