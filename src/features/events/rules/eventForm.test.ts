import type { Event } from '@/data/records/event';
import type { Organization } from '@/data/records/organization';
import {
  type EventValues,
  getEventToSave,
  getEventValidators,
  getEventValues,
  getValuesForEndDate,
  getValuesForStartDate,
} from './eventForm';

const HOUR = 3_600_000;
const now = Date.UTC(2026, 5, 10, 12);
const organization = { id: 'pier', creditsEnabled: true } as Organization;
const event = {
  id: 'party',
  organizationRef: 'pier',
  title: 'Party',
  startDate: '2026-06-11T18:00:00.000Z',
  endDate: '2026-06-11T20:00:00.000Z',
  isMoneyEnabled: true,
  moneyPrice: 20,
  creditsPrice: 3,
  maxAttendees: 5,
  imageKey: 'picture',
} as Event;

const findInvalid = (changes: Partial<EventValues>, place = organization) => {
  const values = { ...getEventValues(place, undefined, now), title: 'Party', ...changes };
  const validators = getEventValidators(place);
  return (Object.keys(validators) as (keyof typeof validators)[]).filter(
    (name) => !validators[name](values[name], values),
  );
};

test.each<[Partial<EventValues>, string[]]>([
  [{}, []],
  [{ title: ' ' }, ['title']],
  [{ maxAttendees: '2.5' }, []],
  [{ maxAttendees: '2.5', hasLimitedAttendees: true }, ['maxAttendees']],
  [{ maxAttendees: '1.0', hasLimitedAttendees: true }, []],
  [{ priceMoney: '', priceCredits: '0' }, ['priceMoney', 'priceCredits']],
  [{ priceMoney: '0.5', priceCredits: '0', isCreditsEnabled: false }, []],
  [{ priceMoney: '', priceCredits: '', isJoinable: false }, []],
])('validates only visible fields: %j', (changes, invalid) => expect(findInvalid(changes)).toEqual(invalid));

test.each<[string, Event | undefined, Partial<EventValues>, string | null | undefined, Partial<Event>]>([
  [
    'a new event',
    undefined,
    {},
    undefined,
    { moneyPrice: 10, creditsPrice: 1, refundThreshold: 'noRefund', maxAttendees: 10, imageKey: undefined },
  ],
  ['entered prices', event, { priceMoney: '0.5', priceCredits: '4' }, 'picture', { moneyPrice: 0.5, creditsPrice: 4 }],
  [
    'the previous numbers if hidden fields are invalid',
    event,
    { isJoinable: false, priceMoney: '', priceCredits: '', maxAttendees: 'x' },
    'picture',
    {
      applicationType: 'none',
      moneyPrice: 20,
      creditsPrice: 3,
      maxAttendees: 5,
      imageKey: 'picture',
    },
  ],
  ['an event whose image was removed', event, {}, undefined, { imageKey: null }],
  [
    'an event without settings as it was: hidden, not open for joining, and refundable until the start',
    event,
    {},
    'picture',
    { visibilityType: 'admins', applicationType: 'none', refundThreshold: 'zeroMinutes' },
  ],
])('saves %s', (_, stored, changes, photoKey, saved) => {
  const initial = getEventValues(organization, stored, now);
  const sent = getEventToSave({ ...initial, ...changes }, photoKey, { initial, organization, event: stored });
  expect(sent).toMatchObject({
    organizationRef: 'pier',
    startDate: stored?.startDate ?? '2026-06-10T12:00:00.000Z',
    ...saved,
  });
});

test('moves the start or end of an event only if the event would end before it starts', () => {
  const values = { startDate: now, endDate: now + HOUR } as EventValues;
  expect(getValuesForStartDate(now + HOUR, values)).toEqual({ startDate: now + HOUR, endDate: now + 2 * HOUR });
  expect(getValuesForStartDate(now - HOUR, values)).toEqual({ startDate: now - HOUR, endDate: now + HOUR });
  expect(getValuesForEndDate(now, values, 'Europe/Berlin')).toEqual({ startDate: now - HOUR, endDate: now });
  expect(getValuesForEndDate(now + 1, values, 'Europe/Berlin')).toEqual({ startDate: now, endDate: now + 1 });
});

test('interprets midnight as the end of the day on which the event starts', () => {
  const startDate = Date.parse('2026-12-31T20:00+01:00');
  const end = (endDate: string) =>
    getValuesForEndDate(Date.parse(endDate), { startDate } as EventValues, 'Europe/Berlin');
  const midnight = { startDate, endDate: Date.parse('2027-01-01T00:00+01:00') };
  expect([end('2026-12-31T00:00+01:00'), end('2027-01-01T00:00+01:00')]).toEqual([midnight, midnight]);
});
