import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { isFree } from '@/features/payments/rules/priceFields';
import {
  getRoomToSave,
  getRoomValidators,
  getRoomValues,
  getValuesForMaximumTime,
  getValuesForMinimumTime,
} from './roomForm';

const connected = 'INTEGRATION_CONNECTION_STATUS_CONNECTED' as const;
const organization = { id: 'o1', creditsEnabled: true, currencyCode: 'EUR' } as Organization;
const room = {
  id: 'r1',
  organizationRef: 'o1',
  title: 'Harbour',
  imageKey: 'old',
  bookingStepMinutes: 15,
  minimumTime: 30,
  maximumTime: 50,
  isMoneyEnabled: true,
  priceMoney: 20,
  googleCalendarId: 'calendar',
  kisiGroupRef: 7,
} as Room;

const save = (changes: Partial<ReturnType<typeof getRoomValues>>, place: Partial<Organization> = {}, edited?: Room) => {
  const here = { ...organization, ...place };
  return getRoomToSave({ ...getRoomValues(here, edited), ...changes }, undefined, { organization: here, room: edited });
};

test('saves a new room with default prices, or with prices of 0 if both are disabled', () => {
  expect(save({ title: 'New', priceMoney: '12.5' })).toMatchObject({
    organizationRef: 'o1',
    numberOfSeats: null,
    minimumTime: 15,
    maximumTime: 1440,
    isCreditsEnabled: true,
    priceCredits: 1,
    priceMoney: 12.5,
    googleCalendarId: null,
  });
  expect(save({ isMoneyEnabled: false, isCreditsEnabled: false })).toMatchObject({ priceMoney: 0, priceCredits: 0 });
});

test('two-way calendar sync is initially on only for new rooms', () => {
  expect(save({})).toMatchObject({ googleSyncTwoWayEnabled: true });
  expect(save({}, {}, room)).toMatchObject({ googleSyncTwoWayEnabled: false });
});

test("saving a room keeps stored values that the form doesn't show", () => {
  const saved = save({ isMoneyEnabled: false }, {}, room);
  expect(saved).toMatchObject({ id: 'r1', priceMoney: 20, kisiGroupRef: 7, googleCalendarId: 'calendar' });
  // Existing bookings use the stored price, so it stays even if 0 was entered before disabling it.
  expect(save({ isMoneyEnabled: false, priceMoney: '0' }, {}, room)).toMatchObject({ priceMoney: 20 });
  // A duration that is no longer offered has to be selected again.
  expect(JSON.parse(JSON.stringify(saved))).not.toHaveProperty('maximumTime');

  const place = { kisiConnectionStatus: connected, googleConnectionStatus: connected };
  expect(save({ kisiGroup: '' }, place, room)).toMatchObject({ kisiGroupRef: null, googleCalendarId: 'calendar' });
  expect(save({ kisiGroup: '9' }, place, room)).toMatchObject({ kisiGroupRef: 9 });
  const withoutGoogle = { googleConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED' as const };
  expect(save({}, withoutGoogle, room)).toMatchObject({ googleCalendarId: null });
});

test('saves the check-in intervals only if check-in is enabled and the room is free', () => {
  const chosen = {
    bookingAutoReleaseInterval: 'AUTO_RELEASE_INTERVAL_TYPE_TEN_MINUTES',
    bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_TEN_MINUTES',
  };
  const free = { isMoneyEnabled: false, isCreditsEnabled: false };
  expect(save({ ...chosen, ...free, bookingAutoReleaseEnabled: true })).toMatchObject(chosen);
  expect(save({ ...chosen, bookingAutoReleaseEnabled: true })).toMatchObject({ bookingAutoReleaseEnabled: false });
  expect(save(chosen)).toMatchObject({
    bookingAutoReleaseInterval: 'AUTO_RELEASE_INTERVAL_TYPE_FIVE_MINUTES',
    bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES',
  });
});

test('keeps the minimum below the maximum duration, and rejects a minimum shorter than a step', () => {
  const values = { ...getRoomValues(organization), minimumTime: '60', maximumTime: '120' };
  expect(getValuesForMinimumTime('180', values)).toEqual({ minimumTime: '180', maximumTime: '180' });
  expect(getValuesForMinimumTime('5', values)).toEqual({ minimumTime: '5', maximumTime: '120' });
  expect(getValuesForMaximumTime('30', values)).toEqual({ minimumTime: '30', maximumTime: '30' });
  // Durations that are no longer offered are blank.
  expect(getValuesForMinimumTime('5', { ...values, maximumTime: '' })).toEqual({ minimumTime: '5', maximumTime: '5' });
  expect(getValuesForMaximumTime('30', { ...values, minimumTime: '' })).toEqual({ minimumTime: '', maximumTime: '30' });

  const { minimumTime } = getRoomValidators(organization);
  const isValid = (shortest: string) => minimumTime(shortest, { ...values, bookingStepMinutes: '30' });
  expect(['15', '30', '60', ''].map(isValid)).toEqual([false, true, true, false]);
});

test('ignores hidden prices when validating the form and checking whether a room is free of charge', () => {
  const forCredits = { ...getRoomValues(organization), isMoneyEnabled: false, priceCredits: ' ' };
  const withoutCredits = { ...organization, creditsEnabled: false };
  expect([forCredits, { ...forCredits, isCreditsEnabled: false }].map(isFree)).toEqual([false, true]);
  expect(getRoomValidators(organization).priceCredits(' ', forCredits)).toBe(false);
  expect(getRoomValidators(withoutCredits).priceCredits(' ', forCredits)).toBe(true);
  expect(getRoomValidators(organization).priceMoney('', forCredits)).toBe(true);
});
