/** @jest-environment node */
import { DAY } from '@/data/dates/durations';
import { startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let [anna, ben, felix]: TestClient[] = [];
beforeAll(async () => {
  server = await startTestServer();
  [anna, ben, felix] = await Promise.all(['anna', 'ben', 'felix'].map((name) => server.signIn(`${name}@example.com`)));
});

const organizationRef = 'harbor-pier';
const visitor = { organizationRef, visitorName: ' Nora ', visitorEmail: 'Felix@example.com' };

test('gives access to a visit only to its host, its visitor and administrators', async () => {
  const register = (date: number) =>
    ben!('POST', '/visits/v1.0', { visit: { ...visitor, comment: 'VIP', date: new Date(date).toISOString() } });
  expect((await register(Date.now() - DAY)).body.type).toBe('EXCEPTION_VISIT_DATE_NOT_VALID');
  const { visit } = (await register(Date.now() - 1000)).body;
  expect(visit).toMatchObject({ visitorName: 'Nora', userRefHost: 'user-ben', userHost: { name: 'Ben' } });
  expect(visit.code).toMatch(/^[A-Z0-9]{6}$/);

  const path = `/visits/v1.0/${visit.id}`;
  expect((await felix!('GET', path)).body.visit).toMatchObject({ code: visit.code });
  expect((await felix!('GET', path)).body.visit).not.toHaveProperty('comment');
  expect((await felix!('DELETE', path)).status).toBe(403);
  const grace = await server.signIn('grace@example.com');
  expect((await grace('GET', path)).status).toBe(403);

  const changed = { ...visit, comment: 'Tea', checkInDate: visit.date, code: 'AAAAAA', userRefHost: 'user-anna' };
  const stored = (await anna!('PUT', path, { visit: changed })).body.visit;
  expect(stored).toMatchObject({ comment: 'Tea', code: visit.code, userRefHost: 'user-ben' });
  expect(stored.checkInDate).toBeUndefined();
});

test('lets administrators check a visitor in and out with the code, on the day of the visit', async () => {
  const visit = server.data.visits.find(({ code }) => code === 'K7M2QX')!;
  const send = (client: TestClient, way: 'checkin' | 'checkout', changes = {}) =>
    client('POST', `/visits/v1.0/${way}`, { code: 'k7m2qx', organizationRef, ...changes });

  expect((await send(ben!, 'checkin')).status).toBe(403);
  expect((await send(anna!, 'checkin', { organizationRef: 'old-town-studios' })).status).toBe(400);
  expect((await send(anna!, 'checkout')).body.type).toBe('EXCEPTION_VISIT_NOT_CHECKED_IN');
  expect((await send(anna!, 'checkin')).body.visit).toMatchObject({ visitorName: 'Maria', userHost: { name: 'Ben' } });
  const again = (await send(anna!, 'checkin')).body;
  expect(again).toMatchObject({ type: 'EXCEPTION_VISIT_ALREADY_CHECKED_IN', visit: { visitorName: 'Maria' } });
  expect((await ben!('DELETE', `/visits/v1.0/${visit.id}`)).status).toBe(400);

  // Visitors can leave for lunch and come back. The host gets an email each time.
  const countNews = () => server.data.mails.filter(({ subject }) => subject === 'Maria is here').length;
  expect(countNews()).toBe(1);
  expect((await send(anna!, 'checkout')).status).toBe(200);
  expect((await send(anna!, 'checkin')).status).toBe(200);
  expect(countNews()).toBe(2);
  Object.assign(visit, { date: new Date(Date.now() + 7 * DAY).toISOString(), checkInDate: undefined });
  expect((await send(anna!, 'checkin')).body.type).toBe('EXCEPTION_CODE_NOT_VALID');
  Object.assign(visit, { checkInDate: new Date().toISOString() });

  // Visitors can check out after midnight, but not check in with yesterday's code.
  const { checkInDate } = visit;
  Object.assign(visit, { date: new Date(Date.now() - DAY).toISOString(), checkInDate: undefined });
  expect((await send(anna!, 'checkin')).body.type).toBe('EXCEPTION_CODE_NOT_VALID');
  Object.assign(visit, { checkInDate });
  expect((await send(anna!, 'checkout')).status).toBe(200);

  Object.assign(visit, { date: new Date(Date.now() - 2 * DAY).toISOString() });
  expect((await send(anna!, 'checkout')).body.type).toBe('EXCEPTION_CODE_NOT_VALID');
});

test('emails the visitor when a visit is registered, moved or cancelled', async () => {
  const nora = { ...visitor, visitorEmail: 'nora@example.org' };
  const date = new Date(Date.now() + DAY);
  const { visit } = (await ben!('POST', '/visits/v1.0', { visit: { ...nora, date } })).body;
  const writeDay = (day: Date) =>
    day.toLocaleString('en', { dateStyle: 'full', timeStyle: 'short', timeZone: 'Europe/Berlin' });
  const readMail = () => server.data.mails.find(({ to }) => to === 'nora@example.org');
  expect(readMail()?.text).toContain(`Ben Carter is expecting you on ${writeDay(date)}`);

  const path = `/visits/v1.0/${visit.id}`;
  const later = new Date(Date.now() + 2 * DAY);
  await ben!('PUT', path, { visit: { ...visit, comment: 'Tea' } });
  expect(readMail()?.subject).toBe('Your visit to Harbor Pier');
  await ben!('PUT', path, { visit: { ...visit, date: later } });
  expect(readMail()).toMatchObject({ subject: 'Your visit to Harbor Pier was moved', code: visit.code });
  expect(readMail()?.text).toContain(writeDay(later));
  // A visitor who was expected earlier today may still be on the way.
  Object.assign(server.data.visits.find(({ id }) => id === visit.id) ?? {}, { date: new Date(Date.now() - 1000) });
  await ben!('DELETE', path);
  expect(readMail()?.subject).toBe('Your visit to Harbor Pier was canceled');
});

test('notifies the host when an administrator changes a visit, but not of their own changes', async () => {
  const [date, later] = [1, 2].map((days) => new Date(Date.now() + days * DAY));
  const listNews = () =>
    server.data.mails.filter(({ to }) => to === 'ben@example.com').map(({ text }) => text.replace(/ on .+/, ''));
  for (const [client, news] of [
    [ben!, []],
    [anna!, ['Your visitor is no longer coming', 'Your visitor is now expected']],
  ] as const) {
    const { visit } = (await ben!('POST', '/visits/v1.0', { visit: { ...visitor, date } })).body;
    server.data.mails.length = 0;
    await client('PUT', `/visits/v1.0/${visit.id}`, { visit: { ...visit, date: later } });
    await client('DELETE', `/visits/v1.0/${visit.id}`);
    expect(listNews()).toEqual(news);
  }
});

test('accepts visit requests only for members who can receive visitors, and rejects them when the host leaves', async () => {
  const ask = () =>
    anna!('POST', '/visits/v1.0/requests', {
      visitRequest: { ...visitor, visitorEmail: 'ole@example.org', userRefHost: 'user-grace' },
    });
  const location = server.data.organizations[0]!;
  location.visitorsVisibilityType = 'admins';
  expect((await ask()).status).toBe(400);
  location.visitorsVisibilityType = 'members';
  const { visitRequest } = (await ask()).body;

  const { id } = server.data.memberships.find(({ userRef }) => userRef === 'user-grace')!;
  await anna!('POST', `/memberships/v1.2/${id}/delete`);
  expect(server.data.visitRequests.some((request) => request.id === visitRequest.id)).toBe(false);
  expect(server.data.mails.find(({ to }) => to === 'ole@example.org')?.text).toBe(
    'Please ask for help at the reception.',
  );
});

test('lets only the host approve or reject a request, and only once', async () => {
  const ask = (userRefHost: string) =>
    anna!('POST', '/visits/v1.0/requests', { visitRequest: { ...visitor, userRefHost } });
  expect((await ask('user-mei')).status).toBe(400);
  const { visitRequest } = (await ask('user-ben')).body;
  const isMarked = () => server.data.badges.some(({ visitRequestRef }) => visitRequestRef === visitRequest.id);
  expect(isMarked()).toBe(true);

  const path = `/visits/v1.0/requests/${visitRequest.id}`;
  expect((await felix!('GET', path)).status).toBe(403);
  expect((await anna!('POST', `${path}/approve`)).status).toBe(403);
  expect((await ben!('POST', `${path}/approve`)).body.visit).toMatchObject({ visitRequestRef: visitRequest.id });
  expect((await ben!('POST', `${path}/reject`)).body.type).toBe('EXCEPTION_VISIT_REQUEST_NOT_FOUND');
  expect(isMarked()).toBe(false);
  expect((await ben!('GET', `/visits/v1.0/all?organizationRef=${organizationRef}`)).status).toBe(403);
});
