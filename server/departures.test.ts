/** @jest-environment node */
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { setPaymentStatus } from './money/gatewayPayments';
import { freezeDate, startTestServer, type TestClient } from './testClient';

const HOUR = 3_600_000;
/** Wednesdays at 10:00 in Hamburg. */
const [today, nextWeek] = [Date.UTC(2026, 5, 10, 8), Date.UTC(2026, 5, 17, 8)] as const;

/**
 * Both variables are set again before each test. The helpers below read them when they are called,
 * so they work with the server of the current test.
 */
let server: Awaited<ReturnType<typeof startTestServer>>;
let people: Record<'anna' | 'daniel' | 'jonas' | 'kateryna', TestClient>;
// The clock is frozen before the server starts, because the sample data is relative to today.
// Bookings from the sample are removed, so that `listKept` shows just what a test has made.
beforeEach(async () => {
  freezeDate(today);
  server = await startTestServer();
  Object.assign(server.data, { roomBookings: [], deskBookings: [] });
  const [anna, daniel, jonas, kateryna] = await Promise.all(
    (['anna', 'daniel', 'jonas', 'kateryna'] as const).map((name) => server.signIn(`${name}@example.com`)),
  );
  people = { anna, daniel, jonas, kateryna } as typeof people;
});
afterEach(() => jest.useRealTimers());

/**
 * Reserves a room for the given companies by replacing its list. An unknown room id doesn't fail:
 * the assignment then goes to an empty object and has no effect.
 */
const hold = (roomRef: string, ...companyRefs: string[]) =>
  Object.assign(server.data.rooms.find(({ id }) => id === roomRef) ?? {}, {
    companies: companyRefs.map((id) => ({ id, title: id })),
  });

/**
 * Books one hour, by default next week and with the company's credits. `payment` is sent beside
 * the booking, not inside it, for fields such as `membershipId`. If the server refuses, the result
 * is undefined instead of an error, so tests have to check the id or the kept bookings.
 */
const bookRoom = async (
  client: TestClient,
  roomRef: string,
  start = nextWeek,
  paymentType = 'CREDITS_COMPANY',
  payment = {},
) =>
  (
    await client('POST', '/room_bookings/v1.0', {
      roomBooking: {
        roomRef,
        dateStart: start,
        dateEnd: start + HOUR,
        paymentType: `PAYMENT_TYPE_${paymentType}`,
        memo: 'Bring cake',
      },
      ...payment,
    })
  ).body.roomBooking?.id;

/**
 * Undefined once the company is no longer in the data.
 */
const getCredits = () => server.data.companies.find(({ id }) => id === 'brightside')?.creditsBalance;
/**
 * Cancelled bookings stay in the data with a `deleteDate` and are left out here. Rooms come before
 * desks, each in the order of booking, and the expected lists must follow that.
 */
const listKept = () =>
  [...server.data.roomBookings, ...server.data.deskBookings].flatMap(({ deleteDate, id }) => (deleteDate ? [] : id));

/**
 * Returns the live record of the server, not a copy, so tests can change it and later see what
 * requests did to it.
 */
const findMember = (name: string) => server.data.memberships.find(({ userRef }) => userRef === `user-${name}`);
const findJonas = () => findMember('jonas');

/**
 * Anna creates the request for one company and approves it herself. `seen` names the company that
 * the member belongs to up to then.
 */
async function letIntoTidewater(email: string) {
  const membershipRequest = { organizationRef: 'harbor-pier', companyRef: 'tidewater' };
  const { body } = await people.anna('POST', '/membership_requests/v1.1', { membershipRequest, user: { email } });
  const path = `/membership_requests/v1.0/${body.membershipRequest.id}/approve`;
  return people.anna('POST', path, { seen: { companyRef: 'brightside' } });
}

// The second column holds functions, because the server and the members don't exist yet when the
// table is built. The first column is more than a title: the test compares `way` with two of these
// texts, so change them together.
test.each([
  ['is removed from the company', () => people.daniel('DELETE', `/memberships/v1.3/${findJonas()?.id}/company`)],
  ['moves to another company', () => people.anna('POST', `/companies/v1.1/tidewater/memberships/${findJonas()?.id}`)],
  ['leaves the location', () => people.anna('POST', `/memberships/v1.2/${findJonas()?.id}/delete`)],
  ['stays after the company was deleted', () => people.anna('POST', '/companies/v1.0/brightside/delete')],
])("cancels upcoming bookings of a company's rooms and desks when a member %s", async (way, leave) => {
  // Relies on these being the first two companies in the data. The second one gets a monthly plan
  // with the same start, so that it has a plan when the member moves there.
  const [brightside, tidewater] = server.data.companies;
  Object.assign(tidewater ?? {}, { planPeriod: 'MONTH', planDateStart: brightside?.planDateStart });
  // Both companies may use room 1, but only the first may use room 2. Room 3 isn't reserved, so a
  // booking there has nothing to do with the company.
  hold('room-1', 'brightside', 'tidewater');
  hold('room-2', 'brightside');
  const { jonas, kateryna } = people;
  const shared = await bookRoom(jonas, 'room-1', nextWeek, 'FREE');
  // Starts at the frozen current time, so it counts as begun and must survive every way of
  // leaving.
  const begun = await bookRoom(jonas, 'room-2', today);
  const elsewhere = await bookRoom(jonas, 'room-3');
  const ofColleague = await bookRoom(kateryna, 'room-2', nextWeek + 2 * HOUR);
  // Read after the bookings that are kept and before the member's own one in room 2. If the
  // balance returns to this value, exactly that last booking was refunded.
  const before = getCredits() ?? 0;
  const own = await bookRoom(jonas, 'room-2');
  const deskBooking = { deskRef: 'desk-8', seats: 1, startDate: nextWeek, paymentType: 'PAYMENT_TYPE_FREE' };
  const desk = (await jonas('POST', '/desk_bookings/v1.1', { deskBooking })).body.deskBooking.id;
  expect(listKept()).toEqual([shared, begun, elsewhere, ofColleague, own, desk]);

  expect((await leave()).status).toBe(200);
  const isDeleted = way === 'stays after the company was deleted';
  // The member's own booking in room 2 and the desk are gone in each case. The one in room 1
  // survives a move, since the new company may use that room too. The colleague's booking is lost
  // only with the company itself.
  expect(listKept()).toEqual([
    ...(way === 'moves to another company' ? [shared] : []),
    begun,
    elsewhere,
    ...(isDeleted ? [] : [ofColleague]),
  ]);
  // A deleted company has no balance left to compare.
  if (!isDeleted) expect(getCredits()).toBe(before);
});

/**
 * Matches the whole text but leaves the date open.
 */
const canceled = expect.stringMatching(/^Your booking on .+ was canceled\.$/);
/**
 * A move is announced in one text that names both the new and the former company.
 */
const moved = 'You are now a member of Tidewater Architects. You are no longer a member of Brightside Design.';

/**
 * Daniel is Brightside's only manager. The last column is the status when he tries to pay its open invoice afterwards.
 */
test.each<[string, (id: unknown) => Promise<unknown>, string[], number]>([
  ['is removed from it', (id) => people.anna('DELETE', `/memberships/v1.3/${id}/company`), [canceled], 403],
  ['leaves it', (id) => people.daniel('DELETE', `/memberships/v1.3/${id}/company`), [], 403],
  ['is accepted by another company', () => letIntoTidewater('daniel@example.com'), [moved, canceled], 403],
  [
    'is added to another company',
    (id) => people.anna('POST', `/companies/v1.1/tidewater/memberships/${id}`),
    [moved, canceled],
    403,
  ],
  ['leaves the location', (id) => people.anna('POST', `/memberships/v1.2/${id}/delete`), [canceled], 403],
  ['deletes their account', () => people.daniel('DELETE', '/users/v1.1/user-daniel'), [], 401],
  ['stays after its deletion', () => people.anna('POST', '/companies/v1.0/brightside/delete'), [canceled], 200],
  [
    'is removed together with it',
    () => people.anna('POST', '/companies/v1.0/brightside/delete?deleteMemberships=true'),
    [canceled],
    200,
  ],
])(
  'cancels upcoming bookings and pending purchases for a company when its manager %s',
  async (_, leave, expectedTexts, response) => {
    const { anna, daniel } = people;
    // Kept from before the departure, because the membership may be out of the list afterwards.
    // Its type is changed further down.
    const member = findMember('daniel');
    const membershipId = member?.id;
    hold('room-2', 'brightside');
    await bookRoom(daniel, 'room-2');
    // Leaves a payment pending at the gateway. Its request id is used later to let the payment
    // arrive too late.
    const purchase = { paymentType: 'PAYMENT_TYPE_PAYPAL', transactionCredits: { companyRef: 'brightside' } };
    const { credits, paymentRequest } = (await daniel('POST', '/credit_options/v1.0/credits-1/purchase', purchase))
      .body;
    // Drops the mails of the preparation, so that only those caused by the departure are compared.
    server.data.mails.length = 0;
    await leave(membershipId);

    // The manager is notified, and their purchase and booking are cancelled.
    const receivedTexts = server.data.mails.filter(({ to }) => to === 'daniel@example.com').map(({ text }) => text);
    // The comparison is exact, so an empty list means that users who leave on their own get no
    // mail about it.
    expect(receivedTexts).toEqual(expectedTexts);
    expect(listKept()).toEqual([]);
    // The gateway approves the payment after the purchase was cancelled. The purchase must stay
    // failed and must not turn into credits for the company.
    setPaymentStatus(server.data, paymentRequest.id, 'APPROVED');
    const read = await daniel('GET', `/transactions/v1.2/credits/${credits.id}`);
    // After the account was deleted, the request is refused and the body has no purchase. The
    // stored record is therefore checked separately below.
    expect(read.body.transactionCredits?.status).toBe(response === 401 ? undefined : 'FAILED');
    expect(server.data.transactionsCredits.find(({ id }) => id === credits.id)?.transaction?.money?.status).toBe(
      'FAILED',
    );

    // Former managers can only pay the last invoices of a deleted company. Their card isn't stored for it.
    const bill = server.data.bills.find((each) => each.companyRef === 'brightside' && isBillPayable(each));
    // The number of stored cards is noted before paying, to be compared at the end.
    const [cards, path] = [server.data.paymentMethods.length, `/bills/v1.0/${bill?.id}/pay`];
    const payment = await daniel('POST', path, { paymentType: 'PAYMENT_TYPE_STRIPE' });
    expect(payment.status).toBe(response);
    // Just the two rows in which the company was deleted go on from here; in the others the
    // payment was refused.
    if (response !== 200) return;
    // In one of the two rows the user is still a member, so the type is set by hand to test the
    // deletion of a nonmember in both.
    Object.assign(member ?? {}, { type: 'nonmember' });
    // The payment has been started but not approved, so the bill is still open and the record must
    // be kept.
    const deletion = await anna('DELETE', `/memberships/v1.3/nonmembers/${membershipId}`);
    expect(deletion.body.type).toBe('EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS');
    setPaymentStatus(server.data, payment.body.paymentRequest.id, 'APPROVED');
    // `bill` is the server's own object, so the approval shows up in it without another request.
    expect(bill?.transaction?.money?.status).toBe('APPROVED');
    expect(server.data.paymentMethods).toHaveLength(cards);
  },
);

// The purchase is still pending when the manager removes the buyer. It fails, but its entry must
// keep the company's title, although the buyer no longer belongs to it.
test('shows the company in the payment history of a user who left it while buying credits for it', async () => {
  const { daniel, jonas } = people;
  const purchase = { paymentType: 'PAYMENT_TYPE_PAYPAL', transactionCredits: { companyRef: 'brightside' } };
  await jonas('POST', '/credit_options/v1.0/credits-1/purchase', purchase);
  await daniel('DELETE', `/memberships/v1.3/${findJonas()?.id}/company`);
  const { transactionsMoney } = (await jonas('GET', '/transactions/v1.2/money?userRef=user-jonas')).body;
  expect(transactionsMoney[0]).toMatchObject({
    status: 'FAILED',
    creditOption: { company: { title: 'Brightside Design' } },
  });
});

// An object is merged into the plan and saved, while undefined stands for cancelling the plan with
// a separate request. The end date is one day after the frozen time, so it lies between the
// booking that has begun and the one next week.
test.each([
  ['ends', { planDateEnd: new Date(today + 24 * HOUR).toISOString() }],
  ['no longer includes the office', { desks: [] }],
  ['is cancelled', undefined],
])("cancels upcoming bookings in an office and notifies the users when the tenant's plan %s", async (_, changes) => {
  const { anna, jonas } = people;
  // The room is reserved for the company but isn't part of the office, so its booking has to
  // survive the changes to the plan.
  hold('room-2', 'brightside');
  const room = await bookRoom(jonas, 'room-2');
  // Unlike `bookRoom`, this throws if the server refuses the booking, because it reads the id
  // without a check.
  const bookDesk = async (startDate: number, deskRef = 'desk-8', paymentType = 'PAYMENT_TYPE_FREE') => {
    const deskBooking = { deskRef, seats: 1, startDate, paymentType };
    return (await jonas('POST', '/desk_bookings/v1.1', { deskBooking })).body.deskBooking.id;
  };
  const hotDesk = await bookDesk(nextWeek, 'desk-1', 'PAYMENT_TYPE_USER_BILL');
  // Made one after the other, so the booking for next week is the last in the list, which the
  // copies below depend on.
  const [begun, coming] = [await bookDesk(today), await bookDesk(nextWeek)];
  const { deskBookings } = server.data;
  // Copies the booking for next week to another user and another desk, to show that neighbours
  // aren't affected.
  deskBookings.push({ ...deskBookings.at(-1)!, id: 'neighbours', deskRef: 'desk-4', userRefOwner: 'user-elif' });
  // An office that Jonas uses at another location.
  const elsewhere = { id: 'elsewhere', organizationRef: 'old-town-studios' };
  server.data.desks.push({ ...server.data.desks.find(({ id }) => id === 'desk-8')!, ...elsewhere, companies: [] });
  // After the previous push, the booking for next week is second from the end. This copy keeps its
  // user and its date but belongs to the other location.
  deskBookings.push({ ...deskBookings.at(-2)!, ...elsewhere, deskRef: 'elsewhere' });
  server.data.mails.length = 0;

  const { company } = (await anna('GET', '/companies/v1.1/brightside')).body;
  // Sends the whole company as it was read, with the given fields replaced. The second change
  // therefore starts from the original plan and not from the price of 600.
  const change = (changes: object) =>
    anna('PUT', '/companies/v1.2/brightside/plan', { company: { ...company, ...changes } });
  // A change of the price alone must not cancel anything, which shows that the cancellations below
  // come from the row's own change.
  await change({ planPrice: 600 });
  expect(listKept()).toEqual([room, hotDesk, begun, coming, 'neighbours', 'elsewhere']);
  if (changes) await change(changes);
  else await anna('DELETE', `/companies/v1.0/brightside/plan?subscriptionRef=${company.subscriptionRef}`);
  expect(listKept()).toEqual([room, hotDesk, begun, 'neighbours', 'elsewhere']);
  // Exactly one mail is expected, about the one booking that was cancelled.
  expect(server.data.mails).toEqual([
    expect.objectContaining({ to: 'jonas@example.com', link: expect.stringContaining(`/desks/booking/${coming}`) }),
  ]);
});

test('lets managers cancel what their company has paid for, at any location and for any user', async () => {
  const { anna, daniel, jonas, kateryna } = people;
  // Read before the first booking. The same value at the end shows that the credits for the room
  // and the ticket were returned in full.
  const before = getCredits();
  // Other locations only accept a part of these credits.
  const { id: membershipId } = findJonas() ?? {};
  const room = await bookRoom(jonas, 'room-6', nextWeek, 'CREDITS_COMPANY', { membershipId });
  const byCard = await bookRoom(jonas, 'room-2', nextWeek, 'STRIPE_CARD', { paymentMethodId: 'card-2' });
  const free = await bookRoom(jonas, 'room-1', nextWeek, 'FREE');
  const deskBooking = {
    deskRef: 'desk-1',
    seats: 1,
    startDate: nextWeek,
    paymentType: 'PAYMENT_TYPE_DAY_PASSES_COMPANY',
  };
  const company = server.data.companies.find(({ id }) => id === 'brightside')!;
  // The number is copied here, while `company` remains the live record that is compared with it at
  // the end.
  const { dayPassesBalance } = company;
  const desk = (await jonas('POST', '/desk_bookings/v1.1', { deskBooking })).body.deskBooking.id;
  // Gives the first event a price in credits, so that the company can pay for a ticket.
  Object.assign(server.data.events[0] ?? {}, { isCreditsEnabled: true, creditsPrice: 3 });
  const eventUser = { eventRef: server.data.events[0]?.id, paymentType: 'PAYMENT_TYPE_CREDITS_COMPANY' };
  const ticket = (await jonas('POST', '/event_users/v1.0', { eventUser })).body.eventUser.id;
  // The member leaves the location, but the manager must still be able to cancel what the company
  // paid for. No room is reserved in this test, so the bookings survive the departure.
  await anna('POST', `/memberships/v1.2/${membershipId}/delete`);

  // The free booking is left out, because the company didn't pay for it; the manager's attempt to
  // cancel it is refused further down.
  const paid = [room, byCard].map((id) => `/room_bookings/v1.0/${id}`);
  server.data.mails.length = 0;
  for (const path of [...paid, `/desk_bookings/v1.1/${desk}`, `/event_users/v1.0/${ticket}`]) {
    // The record has a different key in each kind of response, so the first value is taken.
    const read = Object.values((await daniel('GET', path)).body)[0];
    expect(read).toMatchObject({ paymentType: expect.any(String), transaction: expect.any(Object) });
    // The manager sees how it was paid, but not the private note that `bookRoom` sends.
    expect(read).not.toHaveProperty('memo');
    // A colleague who isn't a manager is refused. This has to come before the manager's request,
    // while there is still something to cancel.
    expect((await kateryna('DELETE', path)).status).toBe(403);
    expect((await daniel('DELETE', path)).status).toBe(200);
  }
  // The ticket's text is expected first although its path is the last in the loop, so this isn't
  // the order of the requests.
  expect(server.data.mails.map(({ text, to }) => `${to}: ${text}`)).toEqual([
    'jonas@example.com: Your ticket was canceled.',
    ...Array(3).fill(expect.stringMatching(/^jonas@example\.com: Your booking on .+ was canceled\.$/)),
  ]);
  expect((await daniel('DELETE', `/room_bookings/v1.0/${free}`)).status).toBe(403);
  expect(getCredits()).toBe(before);
  expect(company.dayPassesBalance).toBe(dayPassesBalance);
  // The last entry in the money history is for the booking by card and still names the company,
  // even though the user has left the location.
  expect(server.data.transactionsMoney.at(-1)).toMatchObject({ companyRef: 'brightside', itemRef: byCard });
});

test('rejects the deletion of a nonmember who could still get credits refunded', async () => {
  const { anna, jonas } = people;
  const membership = findJonas();
  // The total has to match its permanent and expiring parts, here 9 + 0.
  Object.assign(membership ?? {}, { creditsBalance: 9, creditsBalancePermanent: 9, creditsBalanceExpiring: 0 });
  const id = await bookRoom(jonas, 'room-3', nextWeek, 'CREDITS_PERSONAL', { membershipId: membership?.id });
  await anna('POST', `/memberships/v1.2/${membership?.id}/delete`);
  const deleteRecord = () => anna('DELETE', `/memberships/v1.3/nonmembers/${membership?.id}`);
  // The booking could still return credits to this membership, so the record can't be deleted yet.
  expect((await deleteRecord()).body.type).toBe('EXCEPTION_MEMBERSHIP_HAS_BOOKINGS');
  // The booking took 1.5 of the 9 credits, and cancelling it brings the balance from 7.5 back to
  // 9. After that nothing is outstanding and the deletion succeeds.
  expect((await jonas('DELETE', `/room_bookings/v1.0/${id}`)).body.refund).toEqual({ credits: 1.5 });
  expect(membership?.creditsBalance).toBe(9);
  expect((await deleteRecord()).status).toBe(200);
});

test('lets nonmembers spend refunded credits at any location, but not buy new ones', async () => {
  const { anna, jonas } = people;
  const membership = findJonas();
  Object.assign(membership ?? {}, { creditsBalance: 3, creditsBalancePermanent: 3, creditsBalanceExpiring: 0 });
  const pay = { membershipId: membership?.id };
  const id = await bookRoom(jonas, 'room-3', nextWeek, 'CREDITS_PERSONAL', pay);
  await anna('POST', `/memberships/v1.2/${membership?.id}/delete`);
  // Asks for the same room and hour as the booking, which are free again once it is cancelled.
  const quote = `/rooms/v1.0/room-3/payment_methods?startDate=${nextWeek}&endDate=${nextWeek + HOUR}`;
  const listOffered = async () => (await jonas('GET', quote)).body.paymentMethods;

  expect((await jonas('DELETE', `/room_bookings/v1.0/${id}`)).body.refund.credits).toBeGreaterThan(0);
  expect(membership?.creditsBalance).toBe(3);
  expect(await listOffered()).toContainEqual(
    expect.objectContaining({
      type: 'PAYMENT_TYPE_CREDITS_PERSONAL',
      balanceInBranch: 3,
      // Only members can buy credits.
      isCreditsPurchaseAvailable: false,
    }),
  );
  const purchase = { paymentType: 'PAYMENT_TYPE_STRIPE', transactionCredits: {} };
  expect((await jonas('POST', '/credit_options/v1.0/credits-1/purchase', purchase)).status).toBe(404);
  // Spends the refunded credits as a nonmember. `bookRoom` returns undefined when it is refused,
  // so a defined id proves that the booking was accepted.
  expect(await bookRoom(jonas, 'room-3', nextWeek, 'CREDITS_PERSONAL', pay)).toBeDefined();
  Object.assign(membership ?? {}, { creditsBalance: 0, dayPassesBalance: 0 });
  // Searches the whole response as text, so no payment type with credits may appear, personal or
  // otherwise. The search is case-sensitive and ignores names such as
  // `isCreditsPurchaseAvailable`.
  expect(JSON.stringify(await listOffered())).not.toContain('CREDITS');
});
