/** @jest-environment node */
import type { Membership } from '@/data/records/membership';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
});

const findMember = (person: string): Membership =>
  server.data.memberships.find(
    ({ userRef, organizationRef }) => userRef === `user-${person}` && organizationRef === 'harbor-pier',
  ) as Membership;

test('keeps the record of a member who leaves, and restores it without administrator rights after a new invitation', async () => {
  const ben = findMember('ben');
  const { data } = server;
  data.badges.push({ type: 'event', organizationRef: 'old-town-studios', userRef: 'user-ben' });
  const listMarks = () => data.badges.filter(({ userRef }) => userRef === 'user-ben');
  const marksElsewhere = listMarks().filter(({ organizationRef }) => organizationRef !== 'harbor-pier');
  await anna('PUT', `/memberships/v1.2/${ben.id}`, { membership: { ...ben, roleType: 'ADMIN_ROLE_TYPE' } });
  const left = (await anna('POST', `/memberships/v1.2/${ben.id}/delete`)).body.membership;
  expect(left).toMatchObject({ id: ben.id, type: 'nonmember', planPeriod: null, deleteDate: expect.any(String) });
  expect(listMarks()).toEqual(marksElsewhere);

  const readerOfGerman = data.accounts.find(({ email }) => email === 'ben@example.com');
  Object.assign(readerOfGerman ?? {}, { locale: 'de' });
  const user = { email: 'mallory@example.com', name: 'Mallory' };
  const response = await anna('POST', '/memberships/v1.3', { membership: left, user });
  expect(response.body.membership).toMatchObject({
    id: ben.id,
    type: 'member',
    // The former administrator role isn't restored.
    roleType: 'MEMBER_ROLE_TYPE',
    deleteDate: null,
    user: { name: 'Ben', email: 'ben@example.com' },
  });
  expect(data.mails[0]).toMatchObject({ to: 'ben@example.com', subject: 'Willkommen bei Harbor Pier' });

  const newcomer = { membership: { organizationRef: 'harbor-pier' }, user: { email: 'lea@example.com' }, locale: 'de' };
  await anna('POST', '/memberships/v1.3', newcomer);
  expect(server.data.mails[0]).toMatchObject({ to: 'lea@example.com', subject: 'Willkommen bei Harbor Pier' });

  const invitation = { membership: { organizationRef: 'harbor-pier' }, user: { email: ' Ben@Example.com ' } };
  expect((await anna('POST', '/memberships/v1.3', invitation)).body.type).toBe('EXCEPTION_MEMBERSHIP_ALREADY_EXISTS');
});

test("deletes a former member only after all their invoices were paid, and doesn't reuse their id", async () => {
  const liam = findMember('liam');
  const membershipRef = String(liam.id);
  const { id } = (await anna('POST', '/bills/v1.0', { bill: { membershipRef } })).body.bill;
  await anna('POST', '/bill_items/v1.0', { billItem: { billRef: id, amount: 30, quantity: 1, description: 'Keys' } });
  const remove = async (id = membershipRef) => (await anna('DELETE', `/memberships/v1.3/nonmembers/${id}`)).status;
  expect(await remove(String(findMember('grace').id))).toBe(409);
  expect(await remove()).toBe(400);
  await anna('POST', `/bills/v1.0/${id}/finalize`);
  expect(await remove()).toBe(400);
  // A pending payment can still fail, so the invoice doesn't count as paid.
  const payer = await server.signIn('liam@example.com');
  const { body } = await payer('POST', `/bills/v1.0/${id}/pay`, { paymentType: 'PAYMENT_TYPE_PAYPAL' });
  expect(await remove()).toBe(400);
  setPaymentStatus(server.data, body.paymentRequest.id, 'FAILED');
  await anna('POST', `/bills/v1.0/${id}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' });
  expect(await remove()).toBe(200);

  const invitation = { membership: { organizationRef: 'harbor-pier' }, user: { email: 'newcomer@example.com' } };
  const { membership } = (await anna('POST', '/memberships/v1.3', invitation)).body;
  expect((await anna('GET', `/bills/v1.1?membershipRef=${membership.id}`)).body.bills).toEqual([]);
});

test.each([
  ['become nonmembers', 'true', 'nonmember'],
  ['stay members of the location', 'false', 'member'],
])(
  'the members of a deleted company %s when the request contains deleteMemberships=%s',
  async (_, deleteMemberships, type) => {
    const path = '/companies/v1.0/brightside/delete';
    const { company } = (await anna('POST', `${path}?deleteMemberships=${deleteMemberships}`)).body;
    expect(company).toMatchObject({ deleteDate: expect.any(String), planPeriod: null });
    for (const person of ['daniel', 'jonas'])
      expect(findMember(person)).toMatchObject({ type, companyRef: null, companyPermission: undefined });
  },
);

test('rejects new members for a deleted company', async () => {
  await anna('POST', '/companies/v1.0/brightside/delete');
  expect((await anna('POST', '/membership_requests/v1.0/request-2/approve')).body.type).toBe(
    'EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND',
  );
  const user = { email: 'ines@example.com' };
  const [organizationRef, companyRef] = ['harbor-pier', 'brightside'];
  for (const [method, path, body] of [
    ['POST', '/memberships/v1.3', { membership: { organizationRef, companyRef }, user }],
    ['POST', '/membership_requests/v1.1', { membershipRequest: { organizationRef, companyRef }, user }],
    ['PUT', '/companies/v1.1/brightside/memberships', { membershipIds: [findMember('grace').id] }],
  ] as const)
    expect((await anna(method, path, body)).status).toBe(404);
  expect(server.data.memberships.filter((each) => each.companyRef === companyRef)).toEqual([]);
});

test.each([
  ['a member', 'members', 'ben', ['everybody', 'everybody']],
  ['an administrator of another location', 'members', 'mei', [403, 403]],
  ['an administrator', 'admins', 'anna', ['everybody', 'everybody']],
  ['a company manager', 'admins', 'daniel', [['daniel', 'jonas', 'kateryna'], ['brightside']]],
  ['a member without a company', 'admins', 'grace', [['grace'], []]],
  ['an administrator of another location', 'admins', 'mei', [403, 403]],
])(
  'lists only the members and companies that %s can see when the community is visible to %s',
  async (_, communityVisibilityType, person, seen) => {
    Object.assign(server.data.organizations[0] ?? {}, { communityVisibilityType });
    const client = await server.signIn(`${person}@example.com`);
    const list = async (path: string, count: number) => {
      const { body, status } = await client('GET', `${path}?organizationRef=harbor-pier`);
      if (status !== 200) return status;
      const ids = (body.memberships ?? body.companies).map(({ id, userRef = id }: Record<string, string>) =>
        userRef?.replace('user-', ''),
      );
      return ids.length === count ? 'everybody' : ids;
    };
    const members = server.data.memberships.filter(
      ({ organizationRef, type }) => type === 'member' && organizationRef === 'harbor-pier',
    );
    expect([await list('/memberships/v1.4', members.length), await list('/companies/v1.0', 2)]).toEqual(seen);
  },
);

test('makes a manager a regular member when they move to another company', async () => {
  const { id } = findMember('daniel');
  const add = (membershipIds: unknown[]) => anna('PUT', '/companies/v1.1/tidewater/memberships', { membershipIds });
  expect((await add([])).body.memberships).toEqual([]);
  expect((await add([String(id)])).body.memberships).toMatchObject([
    { id, companyRef: 'tidewater', companyPermission: 'USER_TEAM_MEMBER', company: { title: 'Tidewater Architects' } },
  ]);
  expect(findMember('elif').companyRef).toBe('tidewater');
});

test('notifies administrators of a membership request, and emails an invitation when it is approved', async () => {
  const ben = await server.signIn('ben@example.com');
  await anna('PUT', '/push_notifications/v1.0/device_token', { deviceToken: 'phone' });
  const daniel = await server.signIn('daniel@example.com');
  const sent = { organizationRef: 'harbor-pier', companyRef: 'brightside' };
  const user = { email: 'colleague@example.com' };
  expect((await ben('POST', '/membership_requests/v1.1', { membershipRequest: sent, user })).status).toBe(403);
  const { id } = (await daniel('POST', '/membership_requests/v1.1', { membershipRequest: sent, user })).body
    .membershipRequest;
  expect(server.data.pushes).toMatchObject([
    { deviceToken: 'phone', payload: { type: 'MEMBERSHIP_REQUEST_PUSH', membershipRequestId: id } },
  ]);
  await anna('POST', `/membership_requests/v1.0/${id}/approve`);
  expect(server.data.mails[0]).toMatchObject({ to: user.email, subject: 'Welcome to Harbor Pier' });
});

test('emails users the names of both companies when they are moved to another one', async () => {
  const daniel = await server.signIn('daniel@example.com');
  const membershipRequest = { organizationRef: 'harbor-pier', companyRef: 'brightside' };
  const move = async (person: string, companyRef?: string) => {
    const user = { email: `${person}@example.com` };
    const { body } = await daniel('POST', '/membership_requests/v1.1', { membershipRequest, user });
    await anna('POST', `/membership_requests/v1.0/${body.membershipRequest.id}/approve`, { seen: { companyRef } });
    return server.data.mails[0];
  };
  expect(await move('elif', 'tidewater')).toMatchObject({
    to: 'elif@example.com',
    subject: 'Welcome to Brightside Design',
    text: 'You are now a member of Brightside Design. You are no longer a member of Tidewater Architects.',
  });
  const grace = server.data.accounts.find(({ email }) => email === 'grace@example.com');
  Object.assign(grace ?? {}, { locale: 'de' });
  expect(await move('grace')).toMatchObject({ text: 'Sie sind jetzt Mitglied von Brightside Design.' });
});

test('deletes a membership request when an administrator adds the user without approving it', async () => {
  const organizationRef = 'harbor-pier';
  const listRequests = () => server.data.membershipRequests.map(({ id }) => id);
  const invite = async (person: string) =>
    (
      await anna('POST', '/memberships/v1.3', {
        membership: { organizationRef },
        user: { email: `${person}@example.com` },
      })
    ).body.membership;

  await invite('oskar');
  expect(listRequests()).toEqual(['request-2']);
  // The request of a company to add Ines remains.
  const ines = await invite('ines');
  expect(listRequests()).toEqual(['request-2']);
  // Ines now manages another company. Her request can only be approved by an administrator who was shown that company.
  Object.assign(findMember('ines'), { companyRef: 'tidewater', companyPermission: 'USER_TEAM_ADMIN' });
  const approve = (companyRef: string | null) =>
    anna('POST', '/membership_requests/v1.0/request-2/approve', { seen: { companyRef } });
  for (const seen of [null, 'harbor']) expect((await approve(seen)).body.type).toBe('EXCEPTION_CHANGED_MEANWHILE');
  expect(findMember('ines').companyRef).toBe('tidewater');
  await anna('PUT', '/companies/v1.1/brightside/memberships', { membershipIds: [ines.id] });
  expect(listRequests()).toEqual([]);
});

test('accepts membership requests from members of other locations and from former members', async () => {
  const liam = await server.signIn('liam@example.com');
  for (const organizationRef of ['garden-house', 'riverside-lofts', 'harbor-pier']) {
    const { status } = await liam('POST', '/membership_requests/v1.1', { membershipRequest: { organizationRef } });
    expect([organizationRef, status]).toEqual([organizationRef, 200]);
  }
  const former = findMember('liam');
  expect(former.type).toBe('nonmember');
  const invitation = { membership: { organizationRef: 'harbor-pier' }, user: { email: 'liam@example.com' } };
  expect((await anna('POST', '/memberships/v1.3', invitation)).body.membership).toMatchObject({
    id: former.id,
    type: 'member',
  });
  expect(server.data.membershipRequests.filter(({ userRef }) => userRef === 'user-liam')).toHaveLength(2);
});

test('prevents the last administrator of a location from being removed in any way', async () => {
  const { id } = findMember('anna');
  for (const each of server.data.memberships)
    if (each.organizationRef === 'harbor-pier' && each.userRef !== 'user-anna') each.roleType = 'MEMBER_ROLE_TYPE';
  findMember('anna').companyRef = 'brightside';
  const resign = async () => [
    (await anna('PUT', `/memberships/v1.2/${id}`, { membership: { roleType: 'MEMBER_ROLE_TYPE' } })).body.type,
    (await anna('POST', `/memberships/v1.2/${id}/delete`)).body.type,
    (await anna('POST', '/companies/v1.0/brightside/delete?deleteMemberships=true')).body.type,
    (await anna('DELETE', '/users/v1.1/user-anna')).body.type,
  ];
  expect(new Set(await resign())).toEqual(new Set(['EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR']));
  expect(findMember('anna')).toMatchObject({ type: 'member', roleType: 'ADMIN_ROLE_TYPE', companyRef: 'brightside' });

  await anna('PUT', `/memberships/v1.2/${findMember('ben').id}`, { membership: { roleType: 'ADMIN_ROLE_TYPE' } });
  expect((await resign())[0]).toBeUndefined();

  // Users can delete their account if the location has no administrator anyway, or no other members.
  const deleteAccount = async (person: string) =>
    (await (await server.signIn(`${person}@example.com`))('DELETE', `/users/v1.1/user-${person}`)).status;
  findMember('ben').roleType = 'MEMBER_ROLE_TYPE';
  expect(await deleteAccount('felix')).toBe(200);
  findMember('ben').roleType = 'ADMIN_ROLE_TYPE';
  server.data.memberships = [findMember('ben')];
  expect(await deleteAccount('ben')).toBe(200);
});
