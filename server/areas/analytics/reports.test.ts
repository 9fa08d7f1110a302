import { text } from 'node:stream/consumers';
import { createSampleData } from '../../data/sampleData';
import { send, startTestServer } from '../../testClient';

const data = createSampleData();
const organizationRef = 'harbor-pier';
let server: Awaited<ReturnType<typeof startTestServer>>;
let cookie: string;

const signIn = async (email: string) => {
  const headers = { 'Content-Type': 'application/json' };
  const post = (path: string, body: object) =>
    send(`${server.address}/api/auth/v1.0/${path}`, 'POST', headers, JSON.stringify(body));
  await post('code', { email });
  const answer = await post('signin', { email, code: server.readCode(email) });
  return answer.headers['set-cookie']?.[0]?.split(';')[0] ?? '';
};

beforeAll(async () => {
  server = await startTestServer(data);
  cookie = await signIn('anna@example.com');
});
afterAll(() => server.close());

/** The rows below the head, as spreadsheets read them. */
async function download(path: string, query: Record<string, string>, as = cookie) {
  const search = new URLSearchParams({ locale: 'en', organizationRef, ...query });
  const answer = await send(`${server.address}/api${path}/analytics/report?${search}`, 'GET', { cookie: as });
  const lines = (await text(answer))
    .replace(/^\uFEFF/, '')
    .split('\r\n')
    .slice(1, -1);
  return { status: answer.statusCode, type: answer.headers['content-type'], lines };
}

const whole = { startDate: '2000-01-01T00:00:00.000Z', endDate: '2100-01-01T00:00:00.000Z' };
const isHere = (record: { organizationRef?: string }) => record.organizationRef === organizationRef;

test.each<[path: string, query: Record<string, string>, count: number]>([
  ['/community/v1.0/memberships', { type: 'members,nonmembers' }, data.memberships.filter(isHere).length],
  ['/community/v1.0/memberships', { type: '' }, 0],
  ['/community/v1.0/companies', { type: 'members' }, 2],
  ['/community/v1.0/companies', { type: 'nonmembers' }, 1],
  ['/transactions/v1.2', { ...whole, type: 'credits', status: 'APPROVED' }, data.transactionsCredits.length],
  [
    '/transactions/v1.2',
    { ...whole, type: 'dayPasses', companyRef: 'brightside' },
    data.transactionsDayPasses.length / 2,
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
])('The report of %s with %j has %i rows', async (path, query, count) => {
  const { status, type, lines } = await download(path, query);
  expect([status, type]).toEqual([200, 'text/csv; charset=utf-8']);
  // A text may have several lines.
  expect(lines.filter((line) => line.startsWith('"')).length).toBe(count);
});

test('A range holds its first moment but not its last, and days are those of the location', async () => {
  const [order] = data.orders;
  const next = new Date(Date.parse(order?.createDate ?? '') + 1).toISOString();
  const from = order?.createDate ?? '';
  expect((await download('/services/v1.0', { startDate: from, endDate: next })).lines).toHaveLength(1);
  expect((await download('/services/v1.0', { startDate: next, endDate: next })).lines).toHaveLength(0);

  const [booking] = data.deskBookings;
  const day = new Date(booking?.startDate ?? '').toLocaleDateString('sv', { timeZone: 'Europe/Berlin' });
  const ofDay = data.deskBookings.filter(({ startDate }) => startDate === booking?.startDate);
  expect((await download('/desks/v1.1', { startDate: day, endDate: day })).lines).toHaveLength(ofDay.length);
  expect((await download('/desks/v1.1', { startDate: 'soon', endDate: day })).status).toBe(400);
});

test('What members typed stays text in a spreadsheet', async () => {
  data.tickets = data.tickets.slice(0, 2);
  Object.assign(data.tickets[0] ?? {}, { description: '=HYPERLINK("http://evil.example")' });
  Object.assign(data.tickets[1] ?? {}, { description: '+1, or "more"' });
  const { lines } = await download('/support/v1.0', whole);
  expect(lines[0]).toContain(`"'=HYPERLINK(""http://evil.example"")"`);
  expect(lines[1]).toContain(`"'+1, or ""more"""`);
});

test('Reports are for administrators of the location', async () => {
  const ben = await signIn('ben@example.com');
  expect((await download('/community/v1.0/memberships', { type: 'members' }, ben)).status).toBe(403);
  expect((await download('/community/v1.0/memberships', { type: 'members' }, '')).status).toBe(401);
});
