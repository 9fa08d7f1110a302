/** @jest-environment node */
import { startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
let oskar: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  [anna, ben, oskar] = (await Promise.all(
    ['anna', 'ben', 'oskar'].map((name) => server.signIn(`${name}@example.com`)),
  )) as [TestClient, TestClient, TestClient];
  server.data.badges = [];
});

const refused = { status: 403 };
const organizationRef = 'harbor-pier';
const list = async (client: TestClient) =>
  (await client('GET', `/support/v1.0/tickets?organizationRef=${organizationRef}`)).body.tickets;
const create = (client: TestClient, ticket: object = {}) =>
  client('POST', '/support/v1.0/tickets', {
    ticket: { organizationRef, type: 'internet', description: 'No network', ...ticket },
  });
const comment = (client: TestClient, ticketRef: string, content: object = { text: 'Any news?' }) =>
  client('POST', '/support/v1.0/tickets/comment', { activity: { ticketRef, ...content } });
const getMarked = () => server.data.badges.map(({ userRef }) => userRef);

test("lists a user's own tickets, or all tickets for administrators, until they are archived", async () => {
  const getRequesters = async (client: TestClient) =>
    new Set((await list(client)).map(({ userRefRequester }: { userRefRequester: string }) => userRefRequester));
  expect(await getRequesters(ben)).toEqual(new Set(['user-ben']));
  expect((await getRequesters(anna)).size).toBeGreaterThan(3);
  expect(await list(server.createClient())).toEqual([]);

  const archived = server.data.tickets.at(-1)?.id;
  expect(JSON.stringify(await list(anna))).not.toContain(`"${archived}"`);
  expect((await ben('GET', `/support/v1.0/tickets/${archived}`)).body.activities).toHaveLength(3);
  expect(await oskar('GET', `/support/v1.0/tickets/${archived}`)).toMatchObject(refused);
  expect(await comment(oskar, 'ticket-1')).toMatchObject(refused);
});

test('lets users with support access create tickets, but only administrators create tickets for others', async () => {
  expect(await create(oskar)).toMatchObject(refused);
  Object.assign(server.data.organizations[0] ?? {}, { supportVisibilityType: 'public' });
  const { ticket, activities } = (await create(oskar, { number: 99, status: 'solved', userRefAssignee: 'x' })).body;
  expect(ticket).toMatchObject({ number: 8, status: 'new', userRefRequester: 'user-oskar', userAssignee: null });
  expect(activities).toMatchObject([{ type: 'ticketCreated', user: { name: 'Oskar' } }]);
  expect(getMarked()).toEqual(['user-anna']);

  expect(await create(ben, { userRefRequester: 'user-grace' })).toMatchObject(refused);
  expect((await create(anna, { userRefRequester: 'user-grace' })).body.ticket.userRequester.name).toBe('Grace');
  for (const wrong of [{ description: ' ' }, { type: 'weather' }])
    expect(await create(ben, wrong)).toMatchObject({ status: 400 });
  Object.assign(server.data.organizations[0] ?? {}, { supportEnabled: false });
  expect(await create(ben)).toMatchObject(refused);
});

test('lets only administrators edit a ticket, and records the changes in its history', async () => {
  const change = (client: TestClient, field: string, body: object) =>
    client('PUT', `/support/v1.0/tickets/ticket-1/${field}`, body);
  expect(await change(ben, 'status', { status: 'solved' })).toMatchObject(refused);
  expect((await change(anna, 'assignee', { userRefAssignee: 'user-ben' })).status).toBe(400);
  expect((await change(anna, 'status', { status: 'lost' })).status).toBe(400);

  const taken = (await change(anna, 'assignee', { userRefAssignee: 'user-anna' })).body;
  expect(taken).toMatchObject({
    ticket: { userAssignee: { name: 'Anna' } },
    activity: { type: 'assigneeUpdated', userRefAssigneeBefore: null, userAssigneeAfter: { name: 'Anna' } },
  });
  expect((await change(anna, 'assignee', { userRefAssignee: 'user-anna' })).body).not.toHaveProperty('activity');
  expect((await change(anna, 'type', { type: 'other' })).body).toEqual({
    ticket: expect.objectContaining({ type: 'other' }),
  });
  expect((await change(anna, 'status', { status: 'solved' })).body.activity.ticketStatusAfter).toBe('solved');
  expect((await change(anna, 'assignee', { userRefAssignee: null })).body).toMatchObject({
    ticket: { userAssignee: null },
    activity: { userAssigneeBefore: { name: 'Anna' } },
  });
});

test('notifies the requester of comments by administrators and vice versa, and lets only the author and administrators delete a comment', async () => {
  const { id } = (await comment(ben, 'ticket-2')).body.activity;
  expect(getMarked()).toEqual(['user-anna']);
  server.data.badges = [];
  const response = (await comment(anna, 'ticket-2', { mediaKey: 'photo-house' })).body.activity;
  expect(response.media).toMatchObject({ url: `${server.address}/files/photo-house`, width: 1600 });
  expect(getMarked()).toEqual(['user-ben']);
  expect((await comment(ben, 'ticket-2', { mediaKey: 'none' })).status).toBe(400);

  const remove = (client: TestClient, activityId: string) =>
    client('DELETE', `/support/v1.0/tickets/comment/${activityId}`);
  expect(await remove(ben, response.id)).toMatchObject(refused);
  expect((await remove(anna, id)).status).toBe(200);
  expect((await remove(anna, 'ticket-2-activity-1')).status).toBe(404);
});

test("shows a badge only for tickets in the user's list", async () => {
  const countMarks = async (client: TestClient) =>
    (await client('GET', `/badges/v1.0?organizationRef=${organizationRef}&type=ticket`)).body.badges.length;
  const [ticket] = server.data.tickets;
  await comment(ben, ticket!.id);
  await comment(anna, ticket!.id);
  expect([await countMarks(anna), await countMarks(ben)]).toEqual([1, 1]);

  Object.assign(ticket!, { status: 'solved', updateDate: new Date(Date.now() - 31 * 86_400_000).toISOString() });
  expect([await countMarks(anna), await countMarks(ben)]).toEqual([0, 0]);

  Object.assign(ticket!, { status: 'new', userRefAssignee: 'user-anna' });
  expect(await countMarks(anna)).toBe(1);
  const member = server.data.memberships.find(
    (each) => each.userRef === 'user-anna' && each.organizationRef === organizationRef,
  );
  Object.assign(member ?? {}, { roleType: 'MEMBER_ROLE_TYPE' });
  expect(await countMarks(anna)).toBe(0);
  server.data.badges = [];
  await comment(ben, ticket!.id);
  expect(getMarked()).toEqual([]);
});

test('notifies the assignee and the requester of changes, and all administrators if there are no support managers', async () => {
  const felix = server.data.memberships.find(({ userRef }) => userRef === 'user-felix')!;
  felix.roleType = 'ADMIN_ROLE_TYPE';
  for (const membership of server.data.memberships) membership.isSupportManager = false;
  const { ticket } = (await create(ben)).body;
  expect(getMarked().sort()).toEqual(['user-anna', 'user-felix']);

  const change = async (field: string, body: object) => {
    server.data.badges = [];
    await anna('PUT', `/support/v1.0/tickets/${ticket.id}/${field}`, body);
    return getMarked();
  };
  expect(await change('assignee', { userRefAssignee: 'user-felix' })).toEqual(['user-felix']);
  expect(await change('assignee', { userRefAssignee: 'user-anna' })).toEqual(['user-felix']);
  expect(await change('status', { status: 'solved' })).toEqual(['user-ben']);

  // The assignee is notified even without being a support manager.
  felix.isSupportManager = true;
  server.data.badges = [];
  await comment(ben, ticket.id);
  expect(getMarked().sort()).toEqual(['user-anna', 'user-felix']);
});

test('lets former members comment on their tickets only if the support is public', async () => {
  await ben('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone of Ben' });
  const { id } = (await comment(ben, 'ticket-1')).body.activity;
  const countPushes = async () => {
    expect((await comment(anna, 'ticket-1')).status).toBe(200);
    return server.data.pushes.filter(({ payload }) => payload?.type === 'TICKET_PUSH').length;
  };
  expect(await countPushes()).toBe(1);

  await anna('POST', '/memberships/v1.2/3/delete');
  expect(await countPushes()).toBe(1);
  expect(await comment(ben, 'ticket-1')).toMatchObject(refused);
  expect((await ben('DELETE', `/support/v1.0/tickets/comment/${id}`)).status).toBe(200);

  Object.assign(server.data.organizations[0] ?? {}, { supportVisibilityType: 'public' });
  expect((await comment(ben, 'ticket-1')).status).toBe(200);
  expect(await countPushes()).toBe(2);
});
