import { createIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { displayRoomPriceLabel, getRoomBookingPriceSentence } from './roomPrices';

const intl = createIntl({ locale: 'en' });

/** Prices for an hour; a currency without one is not taken. */
const createRoom = (minimumTime: number, credits?: number, money?: number) =>
  ({
    minimumTime,
    isCreditsEnabled: credits !== undefined,
    creditsPriceDiscounted: credits,
    isMoneyEnabled: money !== undefined,
    moneyPriceDiscounted: money,
  }) as Room;

test.each([
  ['both, for the shortest booking', createRoom(15, 1, 10), true, '0.25 ☆ • $2.50 / 15 min'],
  ['rounded credits', createRoom(20, 1), true, '0.333 ☆ / 20 min'],
  ['an hour from an hour on', createRoom(90, 1, 10), true, '1 ☆ • $10.00 / hr'],
  ['money alone to strangers', createRoom(60, 1, 10), false, '$10.00 / hr'],
  ['no credits to strangers', createRoom(60, 1), false, undefined],
  ['nothing when credits are free', createRoom(60, 0, 10), true, undefined],
  ['nothing when money is free', createRoom(60, 1, 0), true, undefined],
])('the label shows %s', (_, room, userHasMembershipInNetwork, label) => {
  const organization = { creditsEnabled: true, currencyCode: 'USD' } as Organization;
  // A price that is switched off is kept.
  const { creditsPriceDiscounted = 7, moneyPriceDiscounted = 70 } = room;
  const priced = { ...room, creditsPriceDiscounted, moneyPriceDiscounted };
  expect(displayRoomPriceLabel({ intl, organization, room: priced, userHasMembershipInNetwork })).toBe(label);
});

test('credits that a location does not take make no room free', () => {
  const organization = { creditsEnabled: false, currencyCode: 'USD' } as Organization;
  const priced = { intl, organization, room: createRoom(60, 0, 10), userHasMembershipInNetwork: true };
  expect(displayRoomPriceLabel(priced)).toBe('$10.00 / hr');
});

test.each([
  [createRoom(30, 1, 10), 'The booking price is 0.5 ☆ or $5.00 (excl. 20% tax) per 30 minutes.'],
  [createRoom(60, 0, 10), 'The booking price is 0 ☆ or $10.00 (excl. 20% tax) per hour.'],
  [createRoom(15, 1), 'The booking price is 0.25 ☆ per 15 minutes.'],
  [createRoom(60, undefined, 10), 'The booking price is $10.00 (excl. 20% tax) per hour.'],
  [createRoom(60, 1, 0), undefined],
  [createRoom(60), undefined],
])('the sentence %#', (room, sentence) => {
  const { creditsPriceDiscounted: creditsUnitAmount, minimumTime, moneyPriceDiscounted: moneyUnitAmount } = room;
  const price = { creditsUnitAmount, currencyCode: 'USD', moneyUnitAmount, taxIsInclusive: false, taxRate: 20 };
  const text = getRoomBookingPriceSentence({ intl, minimumTime, price });
  expect(text).toBe(sentence);
});
