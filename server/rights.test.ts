/** @jest-environment node */
import { DAY } from '@/data/dates/durations';
import { startTestServer, type TestClient } from './testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
  ben = await server.signIn('ben@example.com');
});

const refused = { status: 403, body: { type: 'EXCEPTION_USER_HAS_NO_PERMISSION' } };
const benAtPier = '/memberships/v1.2/3';

test.each([
  ['change a location', 'PATCH', '/organizations/v1.3/harbor-pier', { organization: { title: 'Mine' } }],
  ['invite members', 'POST', '/memberships/v1.3', { membership: { organizationRef: 'harbor-pier' } }],
  ['invite a former member', 'POST', '/memberships/v1.3', { membership: { id: 16 } }],
  ['approve a membership request', 'POST', '/membership_requests/v1.0/request-1/approve', undefined],
  ["change another user's membership request", 'PUT', '/membership_requests/v1.0/request-1', { membershipRequest: {} }],
  ["withdraw another user's membership request", 'DELETE', '/membership_requests/v1.0/request-1', undefined],
  ["change another user's membership", 'PUT', '/memberships/v1.2/1', { membership: { billingAddress: 'Here' } }],
  ['change a company', 'PUT', '/companies/v1.0/brightside', { company: { title: 'Mine' } }],
  ['assign a plan', 'POST', '/memberships/v1.3/3/plan/assign', { planPeriod: 'MONTH' }],
  ['reduce the price of their subscription', 'PUT', '/memberships/v1.4/3/plan', { membership: { planPrice: 1 } }],
  ["read another user's bookings", 'GET', '/room_bookings/v1.0?userRef=user-anna', undefined],
  [
    'upload a photo for another user',
    'POST',
    '/users/v1.0/user-anna/picture/upload_url',
    { image: { type: 'image/png' } },
  ],
  [
    'create a credit package',
    'POST',
    '/credit_options/v1.0',
    { creditOption: { organizationRef: 'harbor-pier', amount: 1, price: 0 } },
  ],
  ["delete another user's account", 'DELETE', '/users/v1.1/user-anna', undefined],
])('forbids members to %s', async (_action, method, path, body) => {
  expect(await ben(method, path, body)).toMatchObject(refused);
});

const visitor = { organizationRef: 'harbor-pier', visitorName: 'Nora', visitorEmail: 'nora@example.org' };

/** Requests that the first user may not send, but the second one may. */
const privileges: [stranger: string, entitled: string, requests: [method: string, path: string, body?: object][]][] = [
  [
    // Administers another location.
    'mei',
    'anna',
    [
      ['GET', '/companies/v1.0/nonmembers?organizationRef=harbor-pier'],
      ['POST', '/companies/v1.0', { company: { organizationRef: 'harbor-pier', title: 'Mine' } }],
      ['POST', '/companies/v1.1/saltbox/restore'],
      ['GET', '/memberships/v1.3/nonmembers?organizationRef=harbor-pier'],
      ['GET', '/membership_requests/v1.0?organizationRef=harbor-pier'],
      ['GET', '/membership_requests/v1.0/request-1'],
      ['POST', '/membership_requests/v1.0/request-1/reject'],
      ['GET', '/bills/v1.1?organizationRef=harbor-pier&membershipRef=3'],
      ['GET', '/bills/v1.0/bill-1/pdf'],
      ['POST', '/bills/v1.0', { bill: { organizationRef: 'harbor-pier', membershipRef: '3' } }],
      [
        'GET',
        '/subscriptions/v1.0/cycles?organizationRef=harbor-pier&planPeriod=MONTH&startDate=2027-07-01T10:00:00.000Z',
      ],
      ['PUT', '/support/v1.0/tickets/ticket-1/type', { type: 'other' }],
      ['PUT', '/support/v1.0/tickets/ticket-1/status', { status: 'closed' }],
      ['PUT', '/support/v1.0/tickets/ticket-1/assignee', { userRefAssignee: 'user-anna' }],
      ['PUT', '/support/v1.0/managers?organizationRef=harbor-pier', { memberships: [] }],
      ['POST', '/room_bookings/v1.0/room-booking-1/check_in'],
      ['POST', '/visits/v1.0/contacts', { contact: visitor }],
      ['GET', '/visits/v1.0/contacts/visitor-contact-1'],
      ['POST', '/visits/v1.0/requests', { visitRequest: { ...visitor, userRefHost: 'user-ben' } }],
      ['GET', '/integrations/google/v1.0/calendars?organizationRef=harbor-pier'],
      ['GET', '/integrations/kisi/v1.0/groups?organizationRef=harbor-pier'],
      ['GET', '/integrations/saltoks/v1.0/access_groups?organizationRef=harbor-pier'],
    ],
  ],
  [
    // Isn't a member of any location.
    'clara',
    'ben',
    [
      ['GET', '/organizations/v1.3/harbor-pier/translation?locale=de'],
      ['GET', '/integrations/ironwifi/v1.0/networks_ssids?organizationRef=harbor-pier'],
      ['GET', '/rooms/v1.0/room-1/bookings'],
      ['GET', '/room_bookings/v1.0?organizationRef=harbor-pier'],
      ['GET', '/desk_bookings/v1.1?organizationRef=harbor-pier'],
      ['GET', '/desk_bookings/v1.1/desk-booking-2'],
      ['GET', '/activities/v1.0/activity-1/translation?locale=de'],
      [
        'POST',
        '/reactions/v1.0',
        { reaction: { activityRef: 'activity-1', type: 'comment', data: { text: 'Hello' } } },
      ],
      ['POST', '/activities/v1.1/activity-1/report'],
      ['POST', '/visits/v1.0', { visit: { ...visitor, date: Date.now() + DAY } }],
    ],
  ],
  [
    // Doesn't manage the company.
    'jonas',
    'daniel',
    [
      ['GET', '/bills/v1.1?companyRef=brightside'],
      ['GET', '/companies/v1.1/brightside/payment_methods'],
      ['POST', '/integrations/stripe/v1.0/setups', { organizationRef: 'harbor-pier', companyRef: 'brightside' }],
      ['PUT', '/companies/v1.0/brightside', { company: { email: 'office@example.com' } }],
      ['DELETE', '/memberships/v1.3/7/company'],
    ],
  ],
  [
    // Belongs to another company.
    'elif',
    'jonas',
    [
      ['GET', '/membership_requests/v1.0?companyRef=brightside'],
      ['GET', '/membership_requests/v1.0/request-2'],
      [
        'POST',
        '/membership_requests/v1.1',
        {
          membershipRequest: { organizationRef: 'harbor-pier', companyRef: 'brightside' },
          user: { email: 'new@example.com' },
        },
      ],
    ],
  ],
];
test.each(privileges)('rejects requests by %s that %s may send', async (stranger, entitled, requests) => {
  Object.assign(server.data.organizations[0] ?? {}, {
    informationVisibilityType: 'members',
    roomsVisibilityType: 'members',
  });
  const ask = async (name: string) => {
    const client = await server.signIn(`${name}@example.com`);
    const responses: string[] = [];
    for (const [method, path, body] of requests)
      responses.push(`${method} ${path}: ${(await client(method, path, body)).status}`);
    return responses;
  };
  const expected = (status: number) => requests.map(([method, path]) => `${method} ${path}: ${status}`);
  expect(await ask(stranger)).toEqual(expected(403));
  expect(await ask(entitled)).toEqual(expected(200));
});

test('lets administrators act for a user only if the user is a member or nonmember of their location', async () => {
  const mei = await server.signIn('mei@example.com');
  await mei('PATCH', '/organizations/v1.3/riverside-lofts', { organization: { creditsEnabled: true } });
  const { room } = (
    await mei('POST', '/rooms/v1.0', {
      room: { organizationRef: 'riverside-lofts', title: 'Loft', isCreditsEnabled: true, priceCredits: 4 },
    })
  ).body;
  const dateStart = Date.now() + 3_600_000;
  const { event } = (
    await mei('POST', '/events/v1.0', {
      event: { organizationRef: 'riverside-lofts', startDate: dateStart, endDate: dateStart },
    })
  ).body;
  const book = (userRefOwner: string, rest = {}) =>
    mei('POST', '/room_bookings/v1.0', {
      roomBooking: {
        roomRef: room.id,
        userRefOwner,
        dateStart,
        dateEnd: dateStart + 3_600_000,
        paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL',
      },
      ...rest,
    });
  const ticket = {
    organizationRef: 'riverside-lofts',
    type: 'other',
    description: 'Hi',
    userRefRequester: 'user-felix',
  };
  for (const response of [
    await book('user-felix'),
    await mei('GET', `/rooms/v1.0/${room.id}/payment_methods?userRef=user-felix`),
    await mei('POST', '/support/v1.0/tickets', { ticket }),
    await mei('PUT', `/events/v1.0/${event.id}/hosts`, { eventUsers: [{ userRef: 'user-felix' }] }),
  ])
    expect(response).toMatchObject(refused);

  // Users with a nonmember's record are known at the location. Their credits stay at the location where they are a
  // member.
  const atPier = server.data.memberships.find(({ userRef }) => userRef === 'user-felix');
  const guest = { id: 99, type: 'nonmember', creditsBalance: 0, dayPassesBalance: 0 } as const;
  server.data.memberships.push({ ...atPier!, ...guest, organizationRef: 'riverside-lofts' });
  const { paymentMethods } = (await mei('GET', `/rooms/v1.0/${room.id}/payment_methods?userRef=user-felix`)).body;
  expect(paymentMethods.map(({ type }: { type: string }) => type)).toEqual([
    'PAYMENT_TYPE_FREE',
    'PAYMENT_TYPE_EXTERNAL',
  ]);
  expect((await book('user-felix', { membershipId: atPier?.id })).body.type).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
});

test('ignores fields that the user may not change', async () => {
  const user = { id: 'user-anna', email: 'x@example.com', deleteDate: 'now', name: 'Benjamin' };
  expect((await ben('PUT', '/settings/v1.0/user', { user })).body.user).toMatchObject({
    id: 'user-ben',
    email: 'ben@example.com',
    name: 'Benjamin',
  });

  const membership = { billingAddress: 'Pier 1', roleType: 'ADMIN_ROLE_TYPE', creditsBalance: 1000 };
  const own = (await ben('PUT', benAtPier, { membership })).body.membership;
  expect(own).toMatchObject({ billingAddress: 'Pier 1', roleType: 'MEMBER_ROLE_TYPE', creditsBalance: 24 });
  const byAdministrator = (await anna('PUT', benAtPier, { membership })).body.membership;
  expect(byAdministrator).toMatchObject({ roleType: 'ADMIN_ROLE_TYPE', creditsBalance: 24 });

  const organization = { id: 'other', title: 'Pier', taxRate: 7, media: [{ key: 'logo', url: 'http://x' }] };
  const path = '/organizations/v1.3/harbor-pier';
  await anna('POST', path, { organization });
  await anna('PATCH', path, {
    organization: { billDueDays: 3, kisiConnectionStatus: 'none', parrotsEnabled: true, title: 'Mine' },
  });
  const kept = (await anna('GET', '/organizations/v1.0/harbor-pier')).body.organization;
  expect(kept).not.toHaveProperty('parrotsEnabled');
  expect(kept).toMatchObject({
    id: 'harbor-pier',
    title: 'Pier',
    taxRate: 19,
    billDueDays: 3,
    kisiConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_CONNECTED',
    media: [{ key: 'logo', url: `${server.address}/files/logo`, mime: 'image/svg+xml', width: 256, height: 256 }],
  });
});

test.each([
  { taxRate: -1 },
  { billDueDays: '14' },
  { timezoneId: 'Europe/Atlantis' },
  { supportVisibilityType: 'company' },
  { communityVisibilityType: 'public' },
  { roomBookingPeriod: 'BOOKING_PERIOD_FOR_EVER' },
  { eventsEnabled: 'no' },
])('rejects all changes to a location if they contain %j', async (change) => {
  const organization = { title: 'Changed', ...change };
  const response = await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization });
  expect(response.body.type).toBe('EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS');
  expect(server.data.organizations[0]?.title).toBe('Harbor Pier');
});

test.each([{ amount: -1, price: 5 }, { amount: 5, price: -1 }, { amount: '5', price: 5 }, { amount: 5 }])(
  'rejects the credit package %j',
  async (sent) => {
    const creditOption = { organizationRef: 'harbor-pier', ...sent };
    const response = await anna('POST', '/credit_options/v1.0', { creditOption });
    expect(response.body.type).toBe('EXCEPTION_INVALID_PARAMS');
  },
);

const atPier = { organizationRef: 'harbor-pier', title: 'New' };
test.each([
  ['PUT', '/settings/v1.0/user', { user: { name: { a: 1 } } }],
  ['PUT', '/settings/v1.0/user', { user: { name: '\ud83d' } }],
  ['PUT', '/companies/v1.0/brightside', { company: { title: ['Brightside'] } }],
  ['PUT', benAtPier, { membership: { notes: 5 } }],
  ['POST', '/benefits/v1.0/categories', { benefitCategory: { ...atPier, title: ' ' } }],
  ['POST', '/rooms/v1.0', { room: { ...atPier, visibilityType: 'everybody' } }],
  ['POST', '/events/v1.0', { event: atPier }],
  ['POST', '/events/v1.0', { event: { ...atPier, startDate: 'soon', endDate: '2027-06-20T10:00:00Z' } }],
  [
    'POST',
    '/events/v1.0',
    { event: { ...atPier, startDate: '2027-06-20T10:00:00Z', endDate: '2027-06-20T09:00:00Z' } },
  ],
])('rejects invalid texts and dates: %s %s with %j', async (method, path, body) => {
  expect((await anna(method, path, body)).body.type).toBe('EXCEPTION_INVALID_PARAMS');
});

const order = { serviceRef: 'product-1', serviceOptionRef: 'product-1-option-1', quantity: 1 };
const ofProduct = { title: 'New', serviceCategoryRef: 'food' };
const plan = { ...atPier, period: 'MONTH' };
const deep = JSON.parse(`${'['.repeat(1000)}${']'.repeat(1000)}`);
test.each<[name: string, method: string, path: string, body: object]>([
  ['a quantity of 1e306', 'POST', '/service_applications/v1.0', { serviceApplication: { ...order, quantity: 1e306 } }],
  ['a desk with 1000 seats', 'PUT', '/desks/v1.1/desk-1', { desk: { seats: 1000 } }],
  ['a price of 10 trillion', 'POST', '/plans/v1.0', { plan: { ...plan, price: 1e13 } }],
  ['a discount of 101 percent', 'POST', '/plans/v1.0', { plan: { ...plan, discountEvent: 101 } }],
  ['a booking step of 0 minutes', 'PUT', '/rooms/v1.0/room-1', { room: { bookingStepMinutes: 0 } }],
  ['a name with 256 characters', 'PUT', '/settings/v1.0/user', { user: { name: 'A'.repeat(256) } }],
  ['a title with line breaks', 'PUT', '/desks/v1.1/desk-1', { desk: { title: 'Window\n\n\nRow' } }],
  [
    'a post with more than 20,000 characters',
    'POST',
    '/activities/v1.1',
    { activity: { ...atPier, text: '#a'.repeat(10_001) } },
  ],
  [
    'a comment with 1000 line breaks',
    'POST',
    '/reactions/v1.0',
    { reaction: { type: 'comment', data: { text: '\n'.repeat(1000) } } },
  ],
  [
    'a list with more than 10,000 items',
    'PUT',
    '/services/v1.0/product-1',
    { service: { ...ofProduct, options: Array(10_001).fill({}) } },
  ],
  ['a deeply nested request', 'PUT', '/settings/v1.0/user', { user: { name: 'Anna' }, deep }],
])('rejects values and requests that exceed the limits: %s', async (_, method, path, body) => {
  expect((await anna(method, path, body)).body.type).toBe('EXCEPTION_INVALID_PARAMS');
});

test('responds with 404 if the id of a record is an object', async () => {
  const roomRef = { toString: 1, valueOf: 1 };
  expect((await ben('POST', '/room_bookings/v1.0', { roomBooking: { roomRef } })).status).toBe(404);
});

test('lists only the locations of the requested network', async () => {
  const list = async (networkRef: string) =>
    (await ben('GET', `/organizations/v1.0?networkRef=${networkRef}`)).body.organizations;
  expect(await list('network-1')).toHaveLength(server.data.organizations.length);
  expect(await list('elsewhere')).toEqual([]);
});

test('hides private fields of locations and members from users without access', async () => {
  const getOrganization = async (client: TestClient) =>
    (await client('GET', '/organizations/v1.0/harbor-pier')).body.organization;
  const clara = await server.signIn('clara@example.com');
  expect(await getOrganization(ben)).toHaveProperty('wifiPassword');
  expect(await getOrganization(clara)).not.toHaveProperty('wifiPassword');
  expect(await getOrganization(server.createClient())).not.toHaveProperty('wifiPassword');

  const getFelix = async (client: TestClient) =>
    (await client('GET', '/memberships/v1.4?organizationRef=harbor-pier')).body.memberships.find(
      ({ userRef }: { userRef: string }) => userRef === 'user-felix',
    );
  expect(await getFelix(anna)).toMatchObject({ creditsBalance: 24, user: { phoneNumber: expect.any(String) } });
  const forBen = await getFelix(ben);
  expect(forBen.user).toMatchObject({ name: 'Felix', email: 'felix@example.com' });
  expect(forBen).not.toHaveProperty('creditsBalance');
  expect(forBen.user).not.toHaveProperty('phoneNumber');
});

test('shows a phone number only to colleagues and administrators if the user has chosen that', async () => {
  const jonas = server.data.accounts.find(({ userRef }) => userRef === 'user-jonas')?.user;
  Object.assign(jonas ?? {}, { phoneNumber: '+49 40 555 01888', phoneNumberVisibilityType: 'company' });
  const readers: string[] = [];
  for (const reader of ['anna', 'kateryna', 'elif', 'ben']) {
    const client = await server.signIn(`${reader}@example.com`);
    if ('phoneNumber' in (await client('GET', '/users/v1.0/user-jonas')).body.user) readers.push(reader);
  }
  expect(readers).toEqual(['anna', 'kateryna']);
});

test('lists only records of the requested location for an administrator of several locations', async () => {
  const { badges, companies, creditOptions, tickets } = server.data;
  const there = { id: 'there', organizationRef: 'old-town-studios' };
  companies.push({ ...companies[0]!, ...there }, { ...companies[0]!, ...there, id: 'past', deleteDate: '2027-01-01' });
  tickets.push({ ...tickets[0]!, ...there });
  creditOptions.push({ ...creditOptions[0]!, ...there });
  badges.push({ ...badges.find(({ type, userRef }) => type === 'activity' && userRef === 'user-anna')!, ...there });
  for (const path of [
    '/badges/v1.0',
    '/companies/v1.0',
    '/companies/v1.0/nonmembers',
    '/credit_options/v1.0',
    '/memberships/v1.3/my',
    '/support/v1.0/tickets',
  ])
    for (const organizationRef of ['harbor-pier', 'old-town-studios']) {
      const [records] = Object.values<{ organizationRef: string }[]>(
        (await anna('GET', `${path}?organizationRef=${organizationRef}`)).body,
      );
      expect([path, ...new Set(records?.map((record) => record.organizationRef))]).toEqual([path, organizationRef]);
    }
});

test('shows administrators a badge for a membership request until one of them approves it', async () => {
  const clara = await server.signIn('clara@example.com');
  const ask = () =>
    clara('POST', '/membership_requests/v1.1', {
      membershipRequest: { organizationRef: 'harbor-pier', comment: 'Hello', userRef: 'user-anna' },
      user: { name: 'Clara', surname: 'Nowak' },
    });
  const { id } = (await ask()).body.membershipRequest;
  expect((await ask()).body.type).toBe('EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS');

  const { user } = (await anna('GET', `/membership_requests/v1.0/${id}`)).body.membershipRequest;
  expect(user).toHaveProperty('email', 'clara@example.com');

  const countMarks = async (reader = anna) =>
    (await reader('GET', '/badges/v1.0?type=membershipRequest')).body.badges.filter(
      (badge: { membershipRequestRef: string }) => badge.membershipRequestRef === id,
    ).length;
  expect([await countMarks(), await countMarks(ben)]).toEqual([1, 0]);
  // New administrators also get badges for pending requests.
  await anna('PUT', benAtPier, { membership: { roleType: 'ADMIN_ROLE_TYPE' } });
  expect(await countMarks(ben)).toBe(1);
  expect((await anna('POST', `/membership_requests/v1.0/${id}/approve`)).body.membership).toMatchObject({
    type: 'member',
    userRef: 'user-clara',
    roleType: 'MEMBER_ROLE_TYPE',
  });
  expect(await countMarks()).toBe(0);
  expect((await anna('POST', `/membership_requests/v1.0/${id}/reject`)).body.type).toBe(
    'EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND',
  );
});

test('lets former members delete their own posts and visits, but not change them', async () => {
  const visitor = { organizationRef: 'harbor-pier', visitorName: 'Nora', visitorEmail: 'nora@example.org' };
  const date = new Date().toISOString();
  const { visit } = (await ben('POST', '/visits/v1.0', { visit: { ...visitor, date } })).body;
  const { activity } = (
    await ben('POST', '/activities/v1.1', { activity: { organizationRef: 'harbor-pier', text: 'Hello' } })
  ).body;
  const { organizations, roomBookings, visits } = server.data;
  // Move the visit to yesterday, because upcoming ones are cancelled when their host leaves.
  Object.assign(visits.find(({ id }) => id === visit.id) ?? {}, { date: new Date(Date.now() - DAY).toISOString() });
  const booking = roomBookings.find(
    (each) => each.userRefOwner === 'user-ben' && Date.parse(each.dateStart) > Date.now(),
  );
  Object.assign(organizations[0] ?? {}, { roomsVisibilityType: 'members' });
  await anna('POST', `${benAtPier}/delete`);

  const changedVisit = { ...visit, date: new Date(Date.now() + 7 * DAY) };
  expect(await ben('PUT', `/visits/v1.0/${visit.id}`, { visit: changedVisit })).toMatchObject(refused);
  expect(await ben('PUT', `/activities/v1.1/${activity.id}`, { activity: { text: 'Fools' } })).toMatchObject(refused);
  const changeBooking = (changes: object) =>
    ben('PUT', `/room_bookings/v1.0/${booking?.id}`, { roomBooking: { ...booking, ...changes } });
  expect(await changeBooking({ title: 'Fools' })).toMatchObject(refused);
  expect(await changeBooking({ attendees: [{ user: { id: 'user-clara' } }] })).toMatchObject(refused);
  expect(await changeBooking({})).toMatchObject({ status: 200 });
  expect(await ben('DELETE', `/visits/v1.0/${visit.id}`)).toMatchObject({ status: 200 });
  expect(await ben('DELETE', `/activities/v1.0/${activity.id}`)).toMatchObject({ status: 200 });
});

test('removes personal data when an account is deleted', async () => {
  await ben('DELETE', '/users/v1.1/user-ben');
  expect((await ben('GET', '/settings/v1.0')).status).toBe(401);
  const { membership } = (await anna('GET', '/memberships/v1.3/3')).body;
  expect(membership.user).toEqual({ id: 'user-ben', createDate: expect.any(String), deleteDate: expect.any(String) });
});
