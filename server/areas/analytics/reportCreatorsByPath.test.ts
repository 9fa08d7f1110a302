/*
 * Runs the analytics reports end to end: each test signs in against a fresh test server, downloads
 * a CSV over the API and checks its rows. The sample `data` object is shared between the tests and
 * the server, so a test can change records first and then see them in the report. `download` adds
 * the location and locale to the query and splits the CSV into its header and its lines. The table
 * near the top covers row counts for many paths, and the tests after it cover time ranges,
 * payments, wording, escaping and access.
 */
import { createSampleData } from '../../data/sampleData';
import { startTestServer, type TestClient } from '../../testClient';

/**
 * Filled at module level as well as in `beforeEach`, because the `test.each` table reads its
 * expected counts while the tests are being registered, before any hook has run.
 */
let data = createSampleData();
const organizationRef = 'harbor-pier';
let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;

// New data and a new server for each test, so records that one test changes can't affect the next.
// The server must get the same object that `data` refers to, otherwise changes made inside a test
// would not reach the reports.
beforeEach(async () => {
  data = createSampleData();
  server = await startTestServer(data);
  anna = await server.signIn('anna@example.com');
});

/** Downloads a report. Returns its header separately from the other lines. */
async function download(path: string, query: Record<string, string>, client = anna) {
  // `query` is spread last, so a test can replace the defaults, as the German invoice test does
  // with `locale: 'de'`.
  const search = new URLSearchParams({ locale: 'en', organizationRef, ...query });
  const { status, body } = await client('GET', `${path}/analytics/report?${search}`);
  // Failed requests have no CSV to split, so callers get the status and no lines, and `head` stays
  // undefined.
  if (status !== 200) return { status, lines: [] };
  // The byte order mark is removed so that the header starts with its first quote. The CSV ends
  // with a line break, so the last piece of the split is empty and is dropped; otherwise each
  // count would be one too high.
  const [head = '', ...lines] = body
    .replace(/^\uFEFF/, '')
    .split('\r\n')
    .slice(0, -1);
  return { status, head, lines };
}

/**
 * A range wide enough for all sample records, for tests that are not about time.
 */
const whole = { startDate: '2000-01-01T00:00:00.000Z', endDate: '2100-01-01T00:00:00.000Z' };
const isHere = (record: { organizationRef?: string }) => record.organizationRef === organizationRef;

// Each row gives a path, its query and the expected number of records. An empty `type` asks for no
// kind at all, so it yields 0 rows instead of everything.
test.each<[path: string, query: Record<string, string>, count: number]>([
  ['/community/v1.0/memberships', { type: 'members,nonmembers' }, data.memberships.filter(isHere).length],
  ['/community/v1.0/memberships', { type: '' }, 0],
  ['/community/v1.0/companies', { type: 'members' }, 2],
  ['/community/v1.0/companies', { type: 'nonmembers' }, 1],
  [
    '/transactions/v1.2',
    { ...whole, type: 'credits', status: 'APPROVED' },
    data.transactionsCredits.filter(isHere).length,
  ],
  [
    '/transactions/v1.2',
    { ...whole, type: 'dayPasses', companyRef: 'brightside' },
    data.transactionsDayPasses.filter(({ companyRef }) => companyRef === 'brightside').length,
  ],
  [
    '/transactions/v1.2',
    { ...whole, type: 'money', status: 'FAILED,CANCELED' },
    data.transactionsMoney.filter(({ money }) => ['FAILED', 'CANCELED'].includes(money.status)).length,
  ],
  ['/bills/v1.0', whole, data.bills.filter(({ finalizeDate }) => finalizeDate).length],
  ['/rooms/v1.0', whole, data.roomBookings.filter(isHere).length],
  [
    '/rooms/v1.0',
    { ...whole, roomRef: 'room-5' },
    data.roomBookings.filter(({ roomRef }) => roomRef === 'room-5').length,
  ],
  ['/desks/v1.1', { startDate: '2000-01-01', endDate: '2100-01-01' }, data.deskBookings.length],
  ['/events/v1.0', whole, data.eventUsers.filter((each) => isHere(each) && each.role === 'attendee').length],
  ['/services/v1.0', whole, data.orders.length],
  ['/visits/v1.0', { fromDate: '2000-01-01', toDate: '2100-01-01', type: 'visits' }, data.visits.filter(isHere).length],
  ['/support/v1.0', whole, data.tickets.filter(isHere).length],
])('the report of %s with the query %j has a row for each matching record', async (path, query, count) => {
  const { status, lines } = await download(path, query);
  expect(status).toBe(200);
  // Texts can contain line breaks.
  expect(lines.filter((line: string) => line.startsWith('"')).length).toBe(count);
});

test('excludes records that were created at the end of the time range', async () => {
  const [startDate, endDate] = ['2026-06-16T10:00:00.000Z', '2026-06-16T11:00:00.000Z'] as const;
  // Two copies of one order, created exactly at the two ends of the range. Only the one from 10:00
  // is kept, because the start is inclusive and the end exclusive.
  data.orders = [startDate, endDate].map((createDate) => ({ ...data.orders[0]!, createDate }));
  expect((await download('/services/v1.0', { startDate, endDate })).lines).toHaveLength(1);
});

test("includes the records of whole days in the location's time zone", async () => {
  const countOfDay = async (day: string) =>
    (await download('/desks/v1.1', { startDate: day, endDate: day })).lines.length;
  // Already June 17 in Hamburg.
  data.deskBookings = [{ ...data.deskBookings[0]!, createDate: '2026-06-16T22:30:00.000Z' }];
  // 22:30 UTC is 00:30 on June 17 in Hamburg, where summer time is two hours ahead. A report by
  // UTC days would give [1, 0] here.
  expect([await countOfDay('2026-06-16'), await countOfDay('2026-06-17')]).toEqual([0, 1]);
});

test('rejects invalid dates', async () => {
  // Both kinds of range are covered: desks read calendar days, services read timestamps. Each has
  // its own validation, and both must answer 400.
  expect((await download('/desks/v1.1', { startDate: 'soon', endDate: '2026-06-16' })).status).toBe(400);
  expect((await download('/services/v1.0', { startDate: 'soon', endDate: '2026-06-16' })).status).toBe(400);
});

test('omits credits without an approved payment', async () => {
  const transaction = data.transactionsCredits[0]!;
  const count = async () => (await download('/transactions/v1.2', { ...whole, type: 'credits' })).lines.length;
  const before = await count();
  const money = { amount: 45, currencyCode: 'EUR' };
  for (const status of ['FAILED', 'PENDING', 'APPROVED'] as const)
    data.transactionsCredits.push({ ...transaction, id: status, transaction: { money: { ...money, status } } });
  // Three credits transactions were added, but only the one with the status APPROVED may show up,
  // hence one more row than before.
  expect(await count()).toBe(before + 1);
});

test('describes refunds of cancelled bookings and credits for companies as in the histories of the app', async () => {
  const jonas = await server.signIn('jonas@example.com');
  Object.assign(data.paymentMethods[0]!, { userRef: 'user-jonas' });
  // 40 days ahead of the current time, so the booking lies in the future whenever the test runs.
  const dateStart = Date.now() + 40 * 86_400_000;
  const roomBooking = { roomRef: 'room-2', dateStart, dateEnd: dateStart + 3_600_000 };
  const paymentType = 'PAYMENT_TYPE_CREDITS_COMPANY';
  const booked = await jonas('POST', '/room_bookings/v1.0', { roomBooking: { ...roomBooking, paymentType } });
  await jonas('DELETE', `/room_bookings/v1.0/${booked.body.roomBooking.id}`);
  await jonas('POST', '/credit_options/v1.0/credits-1/purchase', {
    transactionCredits: { organizationRef, companyRef: 'brightside' },
    paymentType: 'PAYMENT_TYPE_STRIPE_CARD',
    paymentMethodId: 'card-1',
  });

  const credits = await download('/transactions/v1.2', { ...whole, type: 'credits' });
  // Reports keep the order in which records are stored. The refund is followed by the purchased
  // credits, which makes it the second to last row.
  expect(credits.lines.at(-2)).toContain('"Canceled Booking"');
  const money = await download('/transactions/v1.2', { ...whole, type: 'money', status: 'APPROVED' });
  expect(money.lines.at(-1)).toContain('"Credits (10 ☆) for Brightside Design"');
});

test('names the payer of an invoice after the member was deleted', async () => {
  const bill = data.bills.find(({ finalizeDate }) => finalizeDate)!;
  const wording = { ...bill.wording!, payerLines: ['Mara Holm'] };
  // The membership `gone` doesn't exist and there is no company, so the name can only come from
  // the payer lines kept in the invoice's own wording.
  data.bills.push({ ...bill, id: 'of-mara', companyRef: undefined, membershipRef: 'gone', wording });
  expect((await download('/bills/v1.0', whole)).lines.at(-1)).toContain('Mara Holm');
  data.bills.pop();
});

test('shows the first and last day of a room booking for whole days', async () => {
  // Local midnight on March 29 to local midnight on March 31. The clocks change on March 29, so
  // the two days last only 47 hours, and the offset differs between start and end. The end is
  // exclusive, so the last day shown is March 30.
  const booking = {
    ...data.roomBookings[0]!,
    dateStart: '2026-03-28T23:00:00.000Z',
    dateEnd: '2026-03-30T22:00:00.000Z',
  };
  data.roomBookings.push({ ...booking, id: 'whole' });
  const { lines } = await download('/rooms/v1.0', whole);
  expect(lines.join()).toContain('"3/29/26","3/30/26"');
  data.roomBookings.pop();
});

test('escapes texts of members that a spreadsheet would run as formulas', async () => {
  data.tickets = data.tickets.slice(0, 2);
  Object.assign(data.tickets[0] ?? {}, { description: '=HYPERLINK("http://evil.example")' });
  Object.assign(data.tickets[1] ?? {}, { description: '+1, or "more"' });
  const { lines } = await download('/support/v1.0', whole);
  // A leading apostrophe makes spreadsheets treat the cell as text, and quotes inside the cell are
  // doubled as CSV requires. The second ticket checks the same for a leading plus sign, along with
  // a comma.
  expect(lines[0]).toContain(`"'=HYPERLINK(""http://evil.example"")"`);
  expect(lines[1]).toContain(`"'+1, or ""more"""`);
});

test('describes invoice lines in the requested language', async () => {
  const ben = await server.signIn('ben@example.com');
  const [product] = data.products;
  await ben('POST', '/service_applications/v1.0', {
    serviceApplication: {
      serviceRef: product?.id,
      serviceOptionRef: product?.options[0]?.id,
      quantity: 3,
      paymentType: 'PAYMENT_TYPE_USER_BILL',
    },
  });
  const dateStart = Date.now() + 40 * 86_400_000;
  const roomBooking = { roomRef: 'room-2', dateStart, dateEnd: dateStart + 3_600_000, userRefOwner: 'user-ben' };
  await anna('POST', '/room_bookings/v1.0', { roomBooking: { ...roomBooking, paymentType: 'PAYMENT_TYPE_USER_BILL' } });
  // Gives the remaining drafts a finalize date, since the report leaves out lines of invoices that
  // were not issued.
  for (const bill of data.bills) bill.finalizeDate ??= new Date().toISOString();

  const { head, lines } = await download('/bills/v1.0/items', { ...whole, locale: 'de' });
  expect(head).toContain('"Beschreibung","Anzahl","Steuersatz","Steuern","Betrag","Währung"');
  // Drops the first four columns (invoice, payer, issue date, status), whose values are not
  // checked here. The last cell keeps its closing quote because the split only removes quotes
  // between cells. Taxes are included in the amount: 75 × 19 / 119 = 11.97.
  expect(lines.map((line: string) => line.split('","').slice(4).join(', '))).toEqual(
    expect.arrayContaining([
      'Shop, Coffee for a Month (Filter), 3, 19, 11.97, 75, EUR"',
      'Räume, Atlas Buchung von Ben Carter, 1, 19, 3.83, 24, EUR"',
    ]),
  );
});

test('returns reports only to administrators of the location', async () => {
  const ben = await server.signIn('ben@example.com');
  // Ben is signed in but may not see the reports, which gives 403. The new client has no session,
  // which gives 401.
  expect((await download('/community/v1.0/memberships', { type: 'members' }, ben)).status).toBe(403);
  expect((await download('/community/v1.0/memberships', { type: 'members' }, server.createClient())).status).toBe(401);
});
