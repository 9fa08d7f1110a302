import { act, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { RECONNECT_DELAY } from '@/data/api/createWebSocketWithReconnect';
import { MockWebSocket as Socket } from '@/data/api/mockWebSocket';
import type { RoomDisplayMessage } from '@/data/records/roomDisplay';
import { RoomDisplayDefault } from '@/features/kiosks/roomDisplay/RoomDisplayDefault';
import { createSampleData } from '../../data/sampleData';
import { createLocalDateGetter } from '../../data/sampleDates';
import { serializeRoomDisplay } from './serialize';

jest.mock('@/platform/clock', () => ({ uses24HourClock: () => true }));

const at = createLocalDateGetter('Europe/Berlin');
const network = { tokenStatus: 200 };
const onBookingsFetchError = jest.fn();

/** Renders the display of a room without bookings, on the day when clocks go forward. */
async function renderDisplay() {
  jest.useFakeTimers({ now: Date.parse('2027-03-28T07:40:00+02:00') });
  network.tokenStatus = 200;
  global.WebSocket = Socket as never;
  global.fetch = async () => new Response('{"token":"t"}', { status: network.tokenStatus });

  const data = createSampleData();
  const room = data.rooms.find(({ title }) => title === 'Signal Box')!;
  const organization = data.organizations.find(({ id }) => id === room.organizationRef)!;
  Object.assign(room, { bookingCheckInInterval: 'CHECK_IN_INTERVAL_TYPE_FIFTEEN_MINUTES' });
  Object.assign(organization, {
    roomBookingFromTime: '8:00:00',
    roomBookingUntilTime: '20:00:00',
    roomBookingSundayEnabled: true,
    roomBookingMondayEnabled: false,
  });
  data.roomBookings = [];

  render(
    <IntlProvider locale="en">
      <RoomDisplayDefault
        domain="https://harbor.example"
        defaultOrganization={organization}
        defaultRoom={room}
        onBookingsFetchError={onBookingsFetchError}
      />
    </IntlProvider>,
  );
  const say = (frame: RoomDisplayMessage) => act(() => Socket.all.at(-1)?.onmessage?.({ data: JSON.stringify(frame) }));
  return {
    data,
    say,
    look: () => serializeRoomDisplay(data, organization, room),
    book: (person: string, title: string, dateStart: string, dateEnd: string, rest = {}) =>
      data.roomBookings.push({
        ...{ id: title, title, dateStart, dateEnd, ...rest },
        ...{ organizationRef: organization.id, roomRef: room.id, userRefOwner: `user-${person}` },
      }),
  };
}

const wait = (duration: number) => act(() => jest.advanceTimersByTimeAsync(duration));

/** Returns the texts about the room's current state, and those about upcoming bookings. */
function readDoor(): string[] {
  const texts = screen.getAllByText(/./).map(({ props }) => [props.children].flat().join(''));
  const [code, next] = [texts.indexOf('Scan to Book'), texts.indexOf('Next Bookings')];
  return [texts.slice(1, code), texts.slice(next + 1)].map((part) => part.join(', '));
}

test("shows the room's availability with its current and upcoming bookings, even without a connection", async () => {
  const { data, book, look, say } = await renderDisplay();
  book('ben', 'Sketches', at(0, 9), at(0, 10), { isCheckInRequired: true });
  book('grace', 'Secret plans', at(0, 10), at(0, 10, 30));
  book('elif', 'Called off', at(0, 11), at(0, 12), { deleteDate: at(0, 7) });
  data.roomBookings.push({ ...data.roomBookings[0]!, id: 'next-door', title: 'Next door', roomRef: 'room-1' });
  book('elif', 'Late talk', at(0, 19, 30), at(0, 21));
  const grace = data.accounts.find(({ userRef }) => userRef === 'user-grace')!.user;
  Object.assign(grace, {
    bookingTitleVisibilityType: 'admins',
    profileInBookingsVisibility: 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS',
  });
  await wait(1);
  expect(readDoor()[0]).toBe('Loading');
  await wait(15_000);
  expect(readDoor()[0]).toBe("Couldn't check availability.");
  act(() => Socket.all.at(-1)?.open());
  say({ type: 'init', ...look() });

  const sketches = 'Sketches, Ben Carter';
  const lateTalk = 'Late talk, Elif Yılmaz, 19:30 – 21:00';
  const moments: [string, door: string, next: string][] = [
    [at(0, 7, 45), 'Available in 15 minutes', `${sketches}, 09:00 – 10:00, 10:00 – 10:30, ${lateTalk}`],
    [at(0, 8, 44), 'Available for 16 minutes', `${sketches}, 09:00 – 10:00, 10:00 – 10:30, ${lateTalk}`],
    [
      at(0, 8, 46),
      `Available for 14 minutes, ${sketches}, Check In`,
      `${sketches}, 09:00 – 10:00, 10:00 – 10:30, ${lateTalk}`,
    ],
    [
      at(0, 9, 1),
      `Unavailable for 1 hour 29 minutes, ${sketches}, 09:00, 10:00, Check In`,
      `10:00 – 10:30, ${lateTalk}`,
    ],
    [at(0, 9, 50), `Available in 40 minutes, ${sketches}, 09:00, 10:00, Check In`, `10:00 – 10:30, ${lateTalk}`],
    [at(0, 10, 10), 'Available in 20 minutes, Current Booking, 10:00, 10:30', lateTalk],
    [at(0, 10, 30), 'Available for 9 hours', lateTalk],
    [at(0, 19, 45), 'Unavailable, Late talk, Elif Yılmaz, 19:30, 21:00', ''],
    [at(0, 20, 30), 'Unavailable, Late talk, Elif Yılmaz, 19:30, 21:00', ''],
    [at(0, 21), 'Unavailable', ''],
    [at(1, 12), 'Unavailable', ''],
  ];
  const read: typeof moments = [];
  for (const [moment] of moments) {
    jest.setSystemTime(Date.parse(moment));
    await wait(1000);
    const [door = '', next = ''] = readDoor();
    read.push([moment, door, next]);
    // An update from the server changes nothing, because the display has already calculated the same state.
    say({ type: 'roomUpdated', ...look() });
    expect(readDoor()).toEqual([door, next]);
  }
  expect(read).toEqual(moments);

  // The display shows no availability for a day whose bookings it hasn't received.
  jest.setSystemTime(Date.parse(at(2, 7)));
  await wait(1000);
  expect(readDoor()[0]).toBe('Loading');
  await wait(15_000);
  expect(readDoor()[0]).toBe("Couldn't check availability.");
  say({ type: 'roomUpdated', ...look() });
  expect(readDoor()[0]).toBe('Available in 1 hour');
});

test('reconnects after lost connections, applies changed settings, and stops all timers when it unmounts', async () => {
  const { book, look, say } = await renderDisplay();
  book('ben', 'Sketches', at(0, 9), at(0, 10));

  const timers = new Set<number>();
  // The first connection is lost without an event, the second one with a close event.
  for (const end of [() => undefined, () => Socket.all.at(-1)?.onclose?.()]) {
    await wait(1);
    const socket = Socket.all.at(-1);
    act(() => socket?.open());
    expect(socket?.sent).toEqual(['{"action":"init"}']);
    say({ type: 'init', ...look() });
    const { organization } = look();
    say({ type: 'organizationUpdated', organization: { ...organization, title: 'Harbor Pier East' } });
    await wait(2000);
    timers.add(jest.getTimerCount());
    end();
    await wait(80_000);
    expect(Socket.all.at(-1)).not.toBe(socket);
    expect(readDoor()[1]).toBe('Sketches, Ben Carter, 09:00 – 10:00');
  }

  // One timer for the clock, and one for the keep-alive messages.
  expect([...timers]).toEqual([2]);

  network.tokenStatus = 401;
  Socket.all.at(-1)?.onclose?.();
  await wait(1.5 * RECONNECT_DELAY);
  expect(onBookingsFetchError).toHaveBeenCalledWith({ error: { type: 'EXCEPTION_UNAUTHORIZED' } });
  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
});
