/** @jest-environment node */
import { DAY, HOUR } from '@/data/dates/durations';
import { startTestServer } from '../../testClient';

test('deletes upcoming bookings, payment methods and personal data with an account', async () => {
  const server = await startTestServer();
  const { data } = server;
  const [ben, anna] = [await server.signIn('ben@example.com'), await server.signIn('anna@example.com')];
  const organizationRef = 'harbor-pier';
  const at = (days: number) => new Date(Date.now() + days * DAY).toISOString();

  const company = data.companies.find(({ id }) => id === 'brightside');
  const { id: membershipRef } = data.memberships.find(({ userRef }) => userRef === 'user-ben') ?? {};
  await anna('PUT', '/companies/v1.1/brightside/memberships', { membershipIds: [membershipRef] });
  const credits = company?.creditsBalance;
  const dateStart = new Date(at(7)).setMinutes(0, 0, 0);
  const roomBooking = { roomRef: 'room-2', dateStart, dateEnd: dateStart + HOUR, userRefOwner: 'user-ben' };
  const paymentType = 'PAYMENT_TYPE_CREDITS_COMPANY';
  await anna('POST', '/room_bookings/v1.0', { roomBooking: { ...roomBooking, paymentType } });
  expect(company?.creditsBalance).not.toBe(credits);

  const visitor = { organizationRef, visitorName: 'Ben', visitorSurname: 'Carter', visitorEmail: 'ben@example.com' };
  await anna('POST', '/visits/v1.0', { visit: { ...visitor, date: at(1) } });
  await anna('POST', '/visits/v1.0/contacts', { contact: visitor });
  expect((await ben('DELETE', '/users/v1.1/user-ben')).status).toBe(200);

  expect(company?.creditsBalance).toBe(credits);
  const isTheirs = (record: { userRef?: string; userRefOwner?: string }) =>
    [record.userRef, record.userRefOwner].includes('user-ben');
  const upcoming = [...data.roomBookings, ...data.deskBookings].filter(
    (booking) => !booking.deleteDate && ('dateEnd' in booking ? booking.dateEnd : booking.endDate) > at(0),
  );
  expect([...upcoming, ...data.paymentMethods].filter(isTheirs)).toEqual([]);
  const issued = data.bills.find((bill) => bill.finalizeDate && bill.membershipRef === String(membershipRef));
  expect(issued?.wording?.payerLines).toContain('Ben Carter');
  // Sent emails, files and invoices can still contain the name.
  const { mails, files, bills, ...kept } = data;
  expect(JSON.stringify(kept).match(/.{80}(Carter|ben@example\.com|Hafenstraße 4|Wants the desk|cus_ben)/g)).toBeNull();
});

test('notifies every administrator once when a user is reported, but never the reported user', async () => {
  const server = await startTestServer();
  const { data } = server;
  const ben = await server.signIn('ben@example.com');
  const report = async () => (await ben('POST', '/users/v1.1/user-anna/report')).body;
  for (const each of data.memberships) if (each.userRef !== 'user-anna') each.roleType = 'MEMBER_ROLE_TYPE';
  expect((await report()).type).toBe('EXCEPTION_NO_OTHER_ADMINISTRATOR');

  const appoint = (userRef: string) =>
    data.memberships
      .filter((each) => each.userRef === userRef)
      .map((membership) => Object.assign(membership, { roleType: 'ADMIN_ROLE_TYPE' }));
  // Grace is an administrator of both locations, but must be notified only once.
  appoint('user-felix');
  data.memberships.push({ ...appoint('user-grace')[0]!, id: 'second', organizationRef: 'old-town-studios' });
  const before = data.notifications.length;
  await report();
  const heard = data.notifications.slice(0, -before).flatMap(({ recipients }) => recipients);
  expect(heard.sort()).toEqual(['user-felix', 'user-grace']);
});

test('rejects an invitation to a user who has deleted their account', async () => {
  const server = await startTestServer();
  const [anna, felix] = [await server.signIn('anna@example.com'), await server.signIn('felix@example.com')];
  await felix('DELETE', '/users/v1.1/user-felix');
  expect((await anna('POST', '/memberships/v1.3', { membership: { id: 9 } })).status).toBe(404);
  expect(server.data.memberships.find(({ id }) => id === 9)?.type).toBe('nonmember');
});

test('hides the email address of a former member from the members of the location', async () => {
  const server = await startTestServer();
  const [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
  const readEmail = async () => (await ben('GET', '/users/v1.0/user-felix')).body.user.email;
  expect(await readEmail()).toBe('felix@example.com');
  await anna('POST', '/memberships/v1.2/9/delete');
  expect(await readEmail()).toBeUndefined();
});

test('hides users from those they have blocked, but not from administrators', async () => {
  const server = await startTestServer();
  const ben = await server.signIn('ben@example.com');
  for (const person of ['anna', 'jonas']) await ben('POST', `/users/v1.1/user-${person}/block`);
  const readName = async (reader: string) => {
    const client = await server.signIn(`${reader}@example.com`);
    return (await client('GET', '/users/v1.0/user-ben')).body.user.name;
  };
  expect([await readName('anna'), await readName('jonas'), await readName('grace')]).toEqual(['Ben', undefined, 'Ben']);

  // Each block is independent of all others.
  const felix = await server.signIn('felix@example.com');
  await felix('POST', '/users/v1.1/user-jonas/block');
  await ben('POST', '/users/v1.1/user-grace/block');
  await ben('POST', '/users/v1.1/user-jonas/unblock');
  expect([await readName('jonas'), await readName('grace')]).toEqual(['Ben', undefined]);
  expect(server.data.blocks).toContainEqual({ userRef: 'user-felix', blockedRef: 'user-jonas' });
});
