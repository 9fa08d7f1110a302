/** @jest-environment node */
import { createIntl } from 'react-intl';
import { RECONNECT_DELAY } from '@/data/api/createWebSocketWithReconnect';
import { SocketForTests as Socket } from '@/data/api/socketForTests';
import { formatDateTimeRelative } from '@/data/helpers/dateFormats';
import { DAY, formatDuration, HOUR, MINUTE } from '@/data/helpers/durations';
import { getDateTimeObjectInTimezone } from '@/data/helpers/timeZones';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { createRoomDisplay } from '@/features/kiosks/roomDisplay/createRoomDisplay';
import { getDisplayedAvailability } from '@/features/kiosks/roomDisplay/roomAvailability';
import { createSampleData } from '../../data/sampleData';
import { presentRoomDisplay } from './present';

/** Where the clocks changed twice within a month, at midnight: forward on 10 September, back at the end of the 30th. */
const timezoneId = 'Africa/Cairo';
const START = Date.parse('2010-09-08T00:00:00+02:00');
const DAYS = 30;
const OPENS = 8;
const CLOSES = 20;

const intl = createIntl({ locale: 'en', onError: () => undefined });

/** The same month each time. */
function createRandom(seed: number) {
  let state = seed;
  return (below: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
}

/** What a passer-by should read, found out minute by minute. */
function expectLabel(bookings: RoomDisplayBooking[], now: number): string {
  const clock = getDateTimeObjectInTimezone({ date: now, timezoneId });
  const minutes = clock.hour * 60 + clock.minute;
  const isFriday = new Date(Date.UTC(clock.year, clock.month, clock.day)).getUTCDay() === 5;
  if (isFriday || minutes >= CLOSES * 60) return 'Unavailable';
  if (minutes < OPENS * 60)
    return `Available ${formatDateTimeRelative(intl, now + (OPENS * 60 - minutes) * MINUTE, now)}`;

  const closes = now + (CLOSES * 60 - minutes) * MINUTE;
  const times = bookings.map(({ dateStart, dateEnd }) => ({ start: Date.parse(dateStart), end: Date.parse(dateEnd) }));
  const isTaken = (time: number) => times.some((booking) => booking.start <= time && time < booking.end);
  let change = now;
  while (isTaken(change) === isTaken(now) && (isTaken(now) || change < closes)) change += MINUTE;
  if (!isTaken(now)) return `Available for ${formatDuration(intl, change - now)}`;
  if (change - now < HOUR) return `Available ${formatDateTimeRelative(intl, change, now)}`;
  return change >= closes ? 'Unavailable' : `Unavailable for ${formatDuration(intl, change - now)}`;
}

test('a display tells the truth every minute of a month, and leaves nothing behind', async () => {
  jest.useFakeTimers({ now: START });
  global.WebSocket = Socket as never;
  let tokenStatus = 200;
  let isOnline = true;
  global.fetch = async () => {
    if (!isOnline) throw new TypeError('Network request failed');
    return { ok: tokenStatus === 200, status: tokenStatus, text: async () => '{"token":"t"}' } as Response;
  };
  const random = createRandom(7);

  const data = createSampleData();
  const room = data.rooms[0]!;
  const organization = Object.assign(data.organizations.find(({ id }) => id === room.organizationRef)!, {
    timezoneId,
    roomBookingFromTime: `${OPENS}:00:00`,
    roomBookingUntilTime: `${CLOSES}:00:00`,
    roomBookingFridayEnabled: false,
    roomBookingSaturdayEnabled: true,
    roomBookingSundayEnabled: true,
    closedDays: [],
  });
  data.roomBookings = [];
  let count = 0;
  const book = (start: number, minutes: number) =>
    data.roomBookings.push({
      id: `booking-${++count}`,
      organizationRef: organization.id,
      roomRef: room.id,
      userRefOwner: 'user-ben',
      dateStart: new Date(start).toISOString(),
      dateEnd: new Date(start + minutes * MINUTE).toISOString(),
    });
  /** Some touch, some overlap, and some last until after the closing. What is over is forgotten. */
  const bookDay = (midnight: number) => {
    data.roomBookings = data.roomBookings.filter(({ dateEnd }) => Date.parse(dateEnd) > midnight);
    for (let time = midnight + 7 * HOUR; time < midnight + 21 * HOUR; ) {
      const minutes = 15 + 5 * random(30);
      book(time, minutes);
      time += Math.max(minutes + [0, 0, -10, 45][random(4)]!, 5) * MINUTE;
    }
  };
  bookDay(START);

  const look = () => presentRoomDisplay(data, organization, room);
  const failures: unknown[] = [];
  const display = createRoomDisplay({
    defaultOrganization: organization,
    defaultRoom: room,
    onBookingsFetchError: ({ error }) => failures.push(error.type),
  });
  const stop = display.run(() => undefined);
  const say = (socket: Socket, frame: object) => socket.onmessage?.({ data: JSON.stringify(frame) });

  let isConnected = false;
  let known = look();
  let outageEnd = 0;
  let answered = 0;
  /** What the server and the network do between two looks of the test. */
  const live = async (now: number) => {
    if (now >= outageEnd) isOnline = true;
    for (let turn = 0; turn < 20; turn += 1) await null;
    const socket = Socket.all.at(-1);
    if (isOnline && socket?.readyState === 0) {
      socket.open();
      isConnected = true;
      answered = 0;
    }
    if (!socket || !isConnected) return;
    const current = look();
    const requests = socket.sent.filter((text) => text === '{"action":"init"}').length;
    if (requests > answered) say(socket, { type: 'init', ...current });
    else if (JSON.stringify(current) !== JSON.stringify(known)) say(socket, { type: 'roomUpdated', ...current });
    answered = requests;
    known = current;
    if (random(900) === 0) {
      isOnline = false;
      isConnected = false;
      outageEnd = now + random(600) * MINUTE;
      // Some networks die without a word.
      if (random(2) === 0) return;
      socket.readyState = 3;
      socket.onclose?.();
    }
  };

  const wrong: string[] = [];
  const kept = new Set<string>();
  for (let now = START + MINUTE; now < START + DAYS * DAY; now += MINUTE) {
    jest.advanceTimersByTime(MINUTE);
    const sockets = Socket.all.filter(({ readyState }) => readyState === 1);
    if (isConnected) kept.add(`${jest.getTimerCount()} timers, ${sockets.length} socket`);
    if ((now - START) % DAY === 0) bookDay(now);
    // People change their minds.
    if (random(240) === 0) book(now + 5 * random(30) * MINUTE, 15 + 15 * random(8));
    if (random(240) === 0) data.roomBookings.splice(random(data.roomBookings.length), 1);
    await live(now);
    const { label } = getDisplayedAvailability(display.getState(), now, intl);
    const expected = expectLabel(known.roomBookings, now);
    if (label !== expected) wrong.push(`${new Date(now).toISOString()}: "${label}", not "${expected}"`);
  }
  expect(wrong).toEqual([]);
  expect(Socket.all.length).toBeGreaterThan(20);
  // The clock, and what keeps the connection alive.
  expect([...kept]).toEqual(['2 timers, 1 socket']);

  isOnline = true;
  tokenStatus = 401;
  Socket.all.at(-1)?.onclose?.();
  await jest.advanceTimersByTimeAsync(1.5 * RECONNECT_DELAY);
  expect(failures[0]).toBe('EXCEPTION_USER_HAS_NO_PERMISSION');
  stop();
  expect(jest.getTimerCount()).toBe(0);
}, 180_000);
