/** @jest-environment node */
import { startTestServer } from './testClient';

const DAY = 24 * 3_600_000;

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});

test.each([
  [
    'roomBookings',
    '/room_bookings/v1.0',
    'limit=25&networkRef=network-1&userRef=user-ben&order=startDate%3Adesc',
    'dateStart',
  ],
  [
    'deskBookings',
    '/desk_bookings/v1.1',
    'limit=25&networkRef=network-1&userRef=user-ben&order=startDate%3Adesc',
    'startDate',
  ],
  [
    'roomBookings',
    '/users/v1.1/user-ben/room_bookings',
    'limit=25&organizationRef=harbor-pier&offset=0&order=startDate%3Adesc',
    'dateStart',
  ],
  ['eventUsers', '/event_users/v1.0', 'order=eventStartDate%3Adesc&userRef=user-ben&includeDeleted=true', undefined],
  ['serviceApplications', '/service_applications/v1.0', 'userRef=user-ben&includeDeleted=true', 'createDate'],
  ['benefitApplications', '/benefits/v1.0/applications', 'userRef=user-ben', 'createDate'],
])('paginates %s in descending order', async (name, path, firstQuery, dateField) => {
  const client = await server.signIn('ben@example.com');
  const records: Record<string, string>[] = [];
  const lengths: number[] = [];
  for (let query = firstQuery; query; ) {
    const { body } = await client('GET', `${path}?${query}`);
    records.push(...body[name]);
    lengths.push(body[name].length);
    query = body.searchQueryNext;
  }
  expect(lengths).toEqual([25, expect.any(Number)]);
  expect(new Set(records.map(({ id }) => id)).size).toBe(records.length);
  if (dateField) {
    const dates = records.map((record) => record[dateField]);
    expect(dates).toEqual([...dates].sort().reverse());
  }
});

test('returns each visit exactly once if some are cancelled during pagination', async () => {
  const anna = await server.signIn('anna@example.com');
  const { visits } = server.data;
  // Groups of 7 visits have the same date.
  const coming = Array.from({ length: 60 }, (_, index) => ({
    ...visits[0]!,
    id: `coming-${index}`,
    checkInDate: undefined,
    date: new Date(Date.now() + (1 + Math.floor(index / 7)) * DAY).toISOString(),
  }));
  visits.push(...coming);
  const read: string[] = [];
  for (let query = 'limit=25&offset=0&organizationRef=harbor-pier'; query; ) {
    const { body } = await anna('GET', `/visits/v1.0/all?${query}`);
    const ids = body.visits.map(({ id }: { id: string }) => id);
    read.push(...ids);
    query = body.searchQueryNext;
    if (query) for (const id of [ids[0], ids.at(-1)]) await anna('DELETE', `/visits/v1.0/${id}`);
  }
  expect(new Set(read).size).toBe(read.length);
  expect(read).toEqual(expect.arrayContaining(coming.map(({ id }) => id)));
});

test('checks permissions on every page of a history', async () => {
  const query = 'userRef=user-ben&limit=25&offset=25';
  const felix = await server.signIn('felix@example.com');
  expect((await felix('GET', `/room_bookings/v1.0?${query}`)).status).toBe(403);
  expect((await felix('GET', '/users/v1.1/user-ben/room_bookings?organizationRef=harbor-pier')).status).toBe(403);

  // Mei administers another location, and Anna the one with the bookings.
  const mei = await server.signIn('mei@example.com');
  expect((await mei('GET', `/room_bookings/v1.0?${query}`)).body.roomBookings).toEqual([]);
  const anna = await server.signIn('anna@example.com');
  expect((await anna('GET', `/room_bookings/v1.0?${query}`)).body.roomBookings.length).toBeGreaterThan(0);
});

test.each([
  ['roomBookings', '/room_bookings/v1.0', (from: number, until: number) => `startDate=${from}&endDate=${until}`],
  [
    'deskBookings',
    '/desk_bookings/v1.1',
    (from: number, until: number) =>
      new URLSearchParams({
        'startDate[lt]': new Date(until).toISOString(),
        'endDate[gt]': new Date(from).toISOString(),
      }).toString(),
  ],
])("filters a user's %s by date", async (name, path, getWindow) => {
  const client = await server.signIn('ben@example.com');
  const now = Date.now();
  const { body } = await client('GET', `${path}?userRef=user-ben&${getWindow(now - 14 * DAY, now - 7 * DAY)}`);
  expect(body[name].length).toBeGreaterThan(0);
  for (const { dateStart, startDate = dateStart } of body[name]) {
    expect(Date.parse(startDate)).toBeLessThan(now - 7 * DAY);
    expect(Date.parse(startDate)).toBeGreaterThan(now - 15 * DAY);
  }
});

test.each([
  ['room', 'rooms', '/rooms/v1.0', 'room-2', 'roomBookings', '/room_bookings/v1.0'],
  ['desk', 'desks', '/desks/v1.1', 'desk-1', 'deskBookings', '/desk_bookings/v1.1'],
])(
  'keeps past bookings and cancels upcoming ones when a %s is deleted',
  async (kind, list, path, id, name, bookingsPath) => {
    const anna = await server.signIn('anna@example.com');
    const ben = await server.signIn('ben@example.com');
    const count = async () => ({
      history: (await ben('GET', `${bookingsPath}?userRef=user-ben&limit=100`)).body[name],
      volume: (await anna('GET', `${path}/analytics/detailed?organizationRef=harbor-pier`)).body.volume,
      balance: (await ben('GET', '/memberships/v1.3/3')).body.membership.creditsBalance,
    });
    const before = await count();
    await anna('DELETE', `${path}/${id}`);

    const isGone = (booking: Record<string, string>) =>
      booking[`${kind}Ref`] === id && Date.parse(booking.dateEnd ?? booking.endDate ?? '') > Date.now();
    expect(before.history.some(isGone)).toBe(true);
    const after = await count();
    expect(after).toMatchObject({
      ...before,
      history: before.history.map((booking: Record<string, string>) => ({
        id: booking.id,
        [kind]: { title: expect.any(String) },
        ...(isGone(booking) && { deleteDate: expect.any(String), userDeletedBy: { name: 'Anna' } }),
      })),
    });
    expect(after.history.filter(({ deleteDate }: { deleteDate?: string }) => !deleteDate).length).toBeGreaterThan(9);

    for (const client of [anna, ben]) {
      const { body } = await client('GET', `${path}?organizationRef=harbor-pier`);
      expect(body[list].length).toBeGreaterThan(0);
      expect(body[list]).not.toContainEqual(expect.objectContaining({ id }));
      expect((await client('GET', `${path}/${id}`)).status).toBe(404);
    }
  },
);
