/** @jest-environment node */
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { startTestServer, type TestClient } from '../../testClient';

const HOUR = 3_600_000;
const fromNow = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});

/** Adds a paid event tomorrow that has a single place. */
function addEvent(details: Partial<Event> = {}) {
  const event: Event = {
    id: 'party',
    organizationRef: 'harbor-pier',
    title: 'Party',
    startDate: fromNow(30),
    endDate: fromNow(33),
    visibilityType: 'public',
    applicationType: 'purchase',
    isCreditsEnabled: true,
    creditsPrice: 4,
    isMoneyEnabled: true,
    moneyPrice: 20,
    refundThreshold: 'oneDay',
    hasLimitedAttendees: true,
    maxAttendees: 1,
    ...details,
  };
  server.data.events.push(event);
  return event;
}

const join = (client: TestClient, paymentType: string, rest: object = {}) =>
  client('POST', '/event_users/v1.0', {
    eventUser: { eventRef: 'party', role: 'host', paymentType: `PAYMENT_TYPE_${paymentType}` },
    organizationId: 'harbor-pier',
    ...rest,
  });

const membershipOf = (userRef: string) =>
  server.data.memberships.find((each) => each.userRef === userRef && each.organizationRef === 'harbor-pier');

test('refunds the amount paid for tickets of the sample data', async () => {
  const anna = await server.signIn('anna@example.com');
  const isPaidAhead = ({ eventRef, transaction }: EventUser) => {
    const { cancelDate, startDate = '' } = server.data.events.find(({ id }) => id === eventRef) ?? {};
    return transaction && !cancelDate && startDate > fromNow(48);
  };
  const tickets = server.data.eventUsers.filter(isPaidAhead);
  const refunds = await Promise.all(tickets.map(({ id }) => anna('DELETE', `/event_users/v1.0/${id}`)));
  expect(refunds.map(({ body }) => body.refund)).toEqual(
    tickets.map(({ transaction: { credits, money } = {} }) =>
      credits ? { credits: -credits.amount } : { money: money?.amount },
    ),
  );
  expect(tickets.length).toBeGreaterThan(1);
});

test.each([
  ['more than a day before the event', {}, 2],
  ['less than a day before the event', { startDate: fromNow(20) }, undefined],
])(
  'charges the discounted ticket price, and applies the refund policy to a cancellation %s',
  async (_, details, credits) => {
    addEvent(details);
    const ben = await server.signIn('ben@example.com');
    const payer = membershipOf('user-ben');
    Object.assign(payer ?? {}, { creditsBalance: 3, planIntervalTerms: { planDiscountEvent: 50 } });

    const quote = (await ben('GET', '/events/v1.0/party/payment_methods')).body;
    expect(quote.price).toMatchObject({ creditsAmount: 2, moneyGrossAmount: 10 });
    const { body } = await join(ben, 'CREDITS_PERSONAL');
    expect(body.eventUser).toMatchObject({ role: 'attendee', transaction: { credits: { amount: -2 } } });
    expect(payer?.creditsBalance).toBe(1);

    // Users aren't charged again if they already have a ticket.
    expect((await join(ben, 'CREDITS_PERSONAL')).body.eventUser.id).toBe(body.eventUser.id);
    expect(payer?.creditsBalance).toBe(1);

    // The refund policy from the time of purchase applies, even if the event has another one now.
    Object.assign(server.data.events.at(-1) ?? {}, { refundThreshold: credits ? 'noRefund' : 'zeroMinutes' });
    const cancelled = await ben('DELETE', `/event_users/v1.0/${body.eventUser.id}`);
    expect(cancelled.body.refund).toEqual(credits ? { credits } : {});
    expect((await ben('DELETE', `/event_users/v1.0/${body.eventUser.id}`)).status).toBe(404);
    expect(payer?.creditsBalance).toBe(1 + (credits ?? 0));
  },
);

test('adds a badge for a new event for all users who can see it, except its creator', async () => {
  const anna = await server.signIn('anna@example.com');
  server.data.badges = [];
  await anna('POST', '/events/v1.0', { event: addEvent({ visibilityType: 'members' }) });
  const marked = server.data.badges.map(({ type, userRef }) => `${type} ${userRef}`);
  expect(marked).toContain('event user-ben');
  expect(marked).not.toContain('event user-anna');
  expect(marked).not.toContain('event user-clara');
});

test('sells the last ticket only once, even while its payment is pending', async () => {
  addEvent();
  const [ben, felix] = [await server.signIn('ben@example.com'), await server.signIn('felix@example.com')];
  // Hosts don't count as attendees.
  const anna = await server.signIn('anna@example.com');
  await anna('PUT', '/events/v1.0/party/hosts', { eventUsers: [{ role: 'host', userRef: 'user-grace' }] });
  const { body } = await join(ben, 'PAYPAL');
  expect(body).toMatchObject({ eventUser: { paymentRequestId: body.paymentRequest.id }, paymentRequest: {} });
  expect((await join(felix, 'PAYPAL')).status).toBe(400);
  expect((await felix('DELETE', `/event_users/v1.0/${body.eventUser.id}`)).status).toBe(403);
  await ben('DELETE', `/event_users/v1.0/${body.eventUser.id}`);
  expect((await join(felix, 'PAYPAL')).status).toBe(200);
});

test('refunds nothing for a ticket whose payment is pending', async () => {
  addEvent();
  const ben = await server.signIn('ben@example.com');
  const { eventUser } = (await join(ben, 'PAYPAL')).body;
  expect((await ben('DELETE', `/event_users/v1.0/${eventUser.id}`)).body.refund).toEqual({});
  // If the payment page is still open and the user pays, the payment stays cancelled.
  setPaymentStatus(server.data, eventUser.paymentRequestId, 'APPROVED');
  const cancelled = server.data.eventUsers.find(({ id }) => id === eventUser.id);
  expect(cancelled?.transaction?.money?.status).toBe('CANCELED');

  const { paymentRequest } = (await join(ben, 'PAYPAL')).body;
  setPaymentStatus(server.data, paymentRequest.id, 'FAILED');
  expect((await ben('GET', '/events/v1.0/party')).body.event).toMatchObject({ attendeesCount: 0, isJoined: false });
});

test('keeps the payment of an attendee who becomes a host', async () => {
  addEvent();
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  const { id, transaction } = (await join(ben, 'CREDITS_PERSONAL')).body.eventUser;
  await anna('PUT', '/events/v1.0/party/hosts', { eventUsers: [{ role: 'host', userRef: 'user-ben' }] });
  expect((await ben('GET', `/event_users/v1.0/${id}`)).body.eventUser).toMatchObject({ role: 'host', transaction });
});

test("lets only administrators cancel and copy events, and doesn't copy the cancellation", async () => {
  addEvent();
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  for (const [method, path] of [
    ['PUT', 'cancel'],
    ['POST', 'copy'],
    ['PUT', 'hosts'],
  ] as const)
    expect((await ben(method, `/events/v1.0/party/${path}`, {})).status).toBe(403);
  expect((await anna('PUT', '/events/v1.0/party/cancel')).body.event.cancelDate).toEqual(expect.any(String));
  expect((await anna('POST', '/events/v1.0/party/copy')).body.event.cancelDate).toBeUndefined();
});

test('notifies attendees when an event is cancelled, cancels pending payments, and refunds the full price', async () => {
  addEvent({ hasLimitedAttendees: false, refundThreshold: 'noRefund' });
  const [ben, felix] = [await server.signIn('ben@example.com'), await server.signIn('felix@example.com')];
  const anna = await server.signIn('anna@example.com');
  await ben('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone' });
  const { id } = (await join(ben, 'CREDITS_PERSONAL')).body.eventUser;
  const { paymentRequest } = (await join(felix, 'PAYPAL')).body;

  server.data.mails.length = 0;
  for (const _ of ['once', 'and again']) await anna('PUT', '/events/v1.0/party/cancel');
  expect(server.data.mails.map(({ to, subject }) => `${subject}: ${to}`).sort()).toEqual([
    'Party: ben@example.com',
    'Party: felix@example.com',
  ]);
  expect(server.data.pushes[0]).toMatchObject({
    deviceToken: 'phone',
    payload: { route: expect.stringContaining(`/events/ticket/${id}`) },
  });
  setPaymentStatus(server.data, paymentRequest.id, 'APPROVED');
  expect((await felix('GET', '/events/v1.0/party')).body.event.isJoined).toBe(false);

  expect((await anna('POST', `/event_users/v1.0/${id}/checkin`)).status).toBe(400);
  expect((await ben('DELETE', `/event_users/v1.0/${id}`)).body.refund).toEqual({ credits: 4 });
});

test.each<[string, Partial<Event>]>([
  ['more than a day before it starts', {}],
  ['two hours before it starts', { startDate: fromNow(2) }],
  ['after it was cancelled', { cancelDate: fromNow(-9), startDate: fromNow(-3), endDate: fromNow(-1) }],
])('refunds tickets when an event is deleted %s', async (_, details) => {
  const event = addEvent();
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  const balance = membershipOf('user-ben')?.creditsBalance ?? 0;
  const { id } = (await join(ben, 'CREDITS_PERSONAL')).body.eventUser;
  Object.assign(event, details);
  await anna('DELETE', '/events/v1.0/party');

  expect((await ben('GET', '/events/v1.0/party')).status).toBe(404);
  expect((await ben('GET', `/event_users/v1.0/${id}`)).body.eventUser).toMatchObject({
    deleteDate: expect.any(String),
    event: { title: 'Party' },
  });
  expect(membershipOf('user-ben')?.creditsBalance).toBe(balance);
});

test('refunds the balance that paid, even if its owner or the buyer has left', async () => {
  addEvent({ hasLimitedAttendees: false });
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const [daniel, jonas] = [await server.signIn('daniel@example.com'), await server.signIn('jonas@example.com')];
  const company = server.data.companies.find(({ id }) => id === 'brightside');
  const balances = () => [membershipOf('user-ben')?.creditsBalancePermanent, company?.creditsBalance];
  Object.assign(membershipOf('user-ben') ?? {}, {
    creditsBalance: 9,
    creditsBalancePermanent: 9,
    creditsBalanceExpiring: 0,
  });
  const before = balances();
  const { id } = (await join(daniel, 'CREDITS_COMPANY')).body.eventUser;
  await join(ben, 'CREDITS_PERSONAL');
  await join(jonas, 'CREDITS_COMPANY');
  expect(balances()).not.toEqual(before);

  await anna('DELETE', `/memberships/v1.3/${membershipOf('user-daniel')?.id}/company`);
  await anna('POST', `/memberships/v1.2/${membershipOf('user-ben')?.id}/delete`);
  expect((await daniel('DELETE', `/event_users/v1.0/${id}`)).status).toBe(200);
  expect((await anna('DELETE', '/events/v1.0/party')).status).toBe(200);
  expect(balances()).toEqual(before);
});

test('keeps tickets of a past event when the event is deleted', async () => {
  const event = addEvent();
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  const { id } = (await join(ben, 'CREDITS_PERSONAL')).body.eventUser;
  Object.assign(event, { startDate: fromNow(-3), endDate: fromNow(-1) });
  await anna('DELETE', '/events/v1.0/party');
  const { eventUsers } = (await ben('GET', '/event_users/v1.0?userRef=user-ben')).body;
  expect(eventUsers).toContainEqual(
    expect.objectContaining({ id, event: expect.objectContaining({ title: 'Party' }) }),
  );
});

test.each<[string, Partial<Event>, string]>([
  ['cancelled', { cancelDate: fromNow(-1) }, 'PAYPAL'],
  ['over', { startDate: fromNow(-3), endDate: fromNow(-1) }, 'PAYPAL'],
  ['not open for registration', { applicationType: 'none' }, 'PAYPAL'],
  ['visible only to administrators', { visibilityType: 'admins' }, 'PAYPAL'],
  ['not free, without payment', {}, 'FREE'],
])('rejects joining an event that is %s', async (_, details, paymentType) => {
  addEvent(details);
  const { status } = await join(await server.signIn('ben@example.com'), paymentType);
  expect([400, 403]).toContain(status);
  expect(server.data.eventUsers.some(({ eventRef }) => eventRef === 'party')).toBe(false);
});

test('charges administrators for tickets like other members', async () => {
  addEvent();
  const anna = await server.signIn('anna@example.com');
  const { paymentMethods } = (await anna('GET', '/events/v1.0/party/payment_methods')).body;
  const types = paymentMethods.map(({ type }: PaymentMethodOption) => type);
  expect(types).toContain('PAYMENT_TYPE_PAYPAL');
  expect(types).not.toContain('PAYMENT_TYPE_EXTERNAL');
  expect((await join(anna, 'FREE')).status).toBe(400);
});

test('shows attendees and their payments only to users with access', async () => {
  const event = addEvent({
    maxAttendees: 9,
    confirmationEmailEnabled: true,
    confirmationEmailTemplate: 'The door code is 1234.',
  });
  const [ben, felix] = [await server.signIn('ben@example.com'), await server.signIn('felix@example.com')];
  const anna = await server.signIn('anna@example.com');
  await join(ben, 'CREDITS_PERSONAL');
  await join(felix, 'PAYPAL');
  const told = server.data.mails.filter(({ text }) => text.includes('1234')).map(({ to, subject }) => [to, subject]);
  expect(told).toEqual([['ben@example.com', 'Party']]);
  await anna('PUT', '/events/v1.0/party/hosts', { eventUsers: [{ role: 'host', userRef: 'user-grace' }] });

  const read = async (client: TestClient) => {
    const { body } = await client('GET', '/events/v1.0/party');
    const people = (body.eventUsers ?? []).map(({ user, paymentType, role }: EventUser) =>
      [user?.name, role === 'host' && 'host', paymentType && 'paid'].filter(Boolean).join(' '),
    );
    return [body.event.attendeesCount, body.event.isJoined, people.sort()];
  };
  expect(await read(server.createClient())).toEqual([2, false, ['Grace host']]);
  expect(await read(ben)).toEqual([2, true, ['Ben paid', 'Grace host']]);
  expect(await read(anna)).toEqual([2, false, ['Ben paid', 'Felix paid', 'Grace host paid']]);
  expect(JSON.stringify(await felix('GET', '/events/v1.0/party'))).not.toContain('1234');

  // This setting shows the user's name in bookings and events only to administrators.
  const profileInBookingsVisibility = 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS';
  await ben('PUT', '/settings/v1.0/user', { user: { profileInBookingsVisibility } });
  const ticket = (await anna('GET', '/events/v1.0/party')).body.eventUsers.find(
    ({ user }: EventUser) => user?.name === 'Ben',
  );
  const hugo = await server.signIn('hugo@example.com');
  expect(await read(hugo)).toEqual([2, false, ['Grace host']]);
  expect((await hugo('GET', `/event_users/v1.0/${ticket.id}`)).status).toBe(403);
  expect(await read(ben)).toEqual([2, true, ['Ben paid', 'Grace host']]);

  event.visibilityType = 'admins';
  expect((await ben('GET', '/events/v1.0/party')).body).toEqual({
    event: { id: 'party', organizationRef: 'harbor-pier', visibilityType: 'admins' },
  });
});

test('lets only administrators check in attendees, once per ticket', async () => {
  addEvent();
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  const { eventUser } = (await join(ben, 'CREDITS_PERSONAL')).body;
  const path = `/event_users/v1.0/${eventUser.id}`;
  expect((await ben('POST', `${path}/checkin`)).status).toBe(403);
  expect((await ben('PUT', path, { eventUser: { role: 'attendee' } })).status).toBe(403);
  expect((await anna('PUT', path, { eventUser: { role: 'host' } })).status).toBe(400);
  expect((await anna('POST', `${path}/checkin`)).body.eventUser.checkInDate).toEqual(expect.any(String));
  expect((await anna('POST', `${path}/checkin`)).body.type).toBe('EXCEPTION_EVENT_USER_ALREADY_CHECKED_IN');
  await ben('DELETE', path);
  expect((await anna('POST', `${path}/checkin`)).body.type).toBe('EXCEPTION_EVENT_USER_IS_MISSING');
  expect((await anna('GET', path)).body.eventUser).toMatchObject({ userDeletedBy: { name: 'Ben' } });
});

test('refunds the full price after an event was rescheduled, but not after its place has changed', async () => {
  const event = addEvent({ refundThreshold: 'noRefund' });
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  for (const [changes, refund] of [
    [{ location: 'Roof terrace' }, {}],
    [{ startDate: fromNow(5), endDate: fromNow(8) }, { credits: 4 }],
  ]) {
    Object.assign(membershipOf('user-ben') ?? {}, { creditsBalance: 4, planIntervalTerms: { planDiscountEvent: 0 } });
    const { eventUser } = (await join(ben, 'CREDITS_PERSONAL')).body;
    await anna('PUT', '/events/v1.0/party', { event: { ...event, ...changes } });
    expect((await ben('DELETE', `/event_users/v1.0/${eventUser.id}`)).body.refund).toEqual(refund);
  }
});

test('adds a badge when an event or its copy becomes visible to members, and removes it when they are hidden or deleted', async () => {
  const event = addEvent({ visibilityType: 'admins' });
  const anna = await server.signIn('anna@example.com');
  const countMarks = () =>
    server.data.badges.filter(({ type, userRef }) => type === 'event' && userRef === 'user-felix').length;
  const before = countMarks();
  await anna('PUT', '/events/v1.0/party', { event: { ...event, description: 'Bring a friend' } });
  expect(countMarks()).toBe(before);
  await anna('PUT', '/events/v1.0/party', { event: { ...event, visibilityType: 'members' } });
  const copy = (await anna('POST', '/events/v1.0/party/copy')).body.event;
  expect(countMarks()).toBe(before + 2);
  await anna('PUT', '/events/v1.0/party', { event: { ...event, visibilityType: 'admins' } });
  await anna('DELETE', `/events/v1.0/${copy.id}`);
  expect(countMarks()).toBe(before);
});
