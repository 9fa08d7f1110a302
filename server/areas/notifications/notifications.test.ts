/** @jest-environment node */
import type { Notification } from '@/data/records/notification';
import { startTestServer } from '../../testClient';

/** What a tap on a notification asks for, and how that names what it is about, and who acted. */
const opened: Partial<Record<Notification['type'], [path: string, id: string, named?: string, by?: string]>> = {
  applicationCreated: ['/benefits/v1.0/applications/', 'application', 'benefitApplication.benefit', 'userRef'],
  deskBookingCreated: ['/desk_bookings/v1.1/', 'deskBooking', 'deskBooking.desk', 'userRefOwner'],
  deskBookingDeleted: ['/desk_bookings/v1.1/', 'deskBooking', 'deskBooking.desk', 'userRefOwner'],
  eventTicketCreated: ['/event_users/v1.0/', 'eventTicket', 'eventUser.event', 'userRef'],
  eventTicketDeleted: ['/event_users/v1.0/', 'eventTicket', 'eventUser.event', 'userRef'],
  orderCreated: ['/service_applications/v1.0/', 'order', 'order.service', 'userRef'],
  roomBookingCreated: ['/room_bookings/v1.0/', 'roomBooking', 'roomBooking.room', 'userRefOwner'],
  roomBookingDeleted: ['/room_bookings/v1.0/', 'roomBooking', 'roomBooking.room', 'userRefOwner'],
};

test('an administrator hears of what really happened', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const { notifications } = (await anna('GET', '/notifications/v1.1?limit=100')).body;
  const kinds = new Set<string>();
  for (const { type, user, ...told } of notifications) {
    kinds.add(type);
    const [path, name = '', named = '', by = ''] = opened[type as Notification['type']] ?? [];
    if (path) {
      const { body } = await anna('GET', path + told[name].id);
      const [record = '', thing = ''] = named.split('.');
      const { title } = told[thing] ?? told.product;
      expect([type, body[record]]).toMatchObject([type, { [by]: user.id, [thing]: { title } }]);
      expect([type, Boolean(body[record].deleteDate)]).toEqual([type, type.endsWith('Deleted') || expect.anything()]);
    }
    if (told.invoice) {
      const { bill } = (await anna('GET', `/bills/v1.1/${told.invoice.id}/items`)).body;
      expect(bill).toMatchObject({ amount: told.invoice.amount, finalizeDate: expect.any(String) });
      expect(Boolean(bill.transaction)).toBe(type === 'invoicePaymentSucceeded');
    }
  }
  expect(kinds.size).toBe(20);

  // Who runs the location by now reads what is told from now on, and who doesn't any more nothing.
  const ben = await server.signIn('ben@example.com');
  for (const membership of server.data.memberships)
    membership.roleType = membership.userRef === 'user-ben' ? 'ADMIN_ROLE_TYPE' : 'MEMBER_ROLE_TYPE';
  for (const client of [anna, ben]) expect((await client('GET', '/notifications/v1.1')).body.notifications).toEqual([]);
});

test('a notification names the company as long as there is one', async () => {
  const server = await startTestServer();
  const [anna, daniel] = [await server.signIn('anna@example.com'), await server.signIn('daniel@example.com')];
  const { companyPermission, companyRef, id } = server.data.memberships.find(
    ({ userRef }) => userRef === 'user-jonas',
  )!;
  const seen = new URLSearchParams({ companyPermission: companyPermission ?? '', companyRef: companyRef ?? '' });
  expect((await daniel('DELETE', `/memberships/v1.3/${id}/company?${seen}`)).status).toBe(200);

  const read = async () => (await anna('GET', '/notifications/v1.1?limit=100')).body.notifications as Notification[];
  const company = { id: 'brightside', title: 'Brightside Design', organizationRef: 'harbor-pier' };
  const told = await read();
  expect(told[0]).toMatchObject({ type: 'membershipRemovedFromCompany', company });
  const invoices = told.filter((each) => 'invoice' in each && each.invoice.companyRef === company.id);
  expect(invoices.map((each) => each.company)).toEqual(invoices.map(() => company));
  expect(invoices.length).toBeGreaterThan(0);

  await anna('POST', '/companies/v1.0/brightside/delete');
  expect((await read()).find(({ type }) => type === 'membershipRemovedFromCompany')).not.toHaveProperty('company');
});

test('an administrator hears of everybody who is reported, also where nobody belongs to a location', async () => {
  const server = await startTestServer();
  const [anna, guest] = [await server.signIn('anna@example.com'), await server.signIn('mira@example.com')];
  const { userRef } = server.data.accounts.find(({ email }) => email === 'mira@example.com')!;
  server.data.memberships = server.data.memberships.filter((each) => each.userRef !== 'user-oskar');
  for (const reported of ['user-ben', 'user-oskar']) {
    expect((await guest('POST', `/users/v1.1/${reported}/report`)).status).toBe(200);
    const [latest] = (await anna('GET', '/notifications/v1.1?limit=1')).body.notifications;
    expect(latest).toMatchObject({ type: 'userReported', user: { id: userRef }, userReported: { id: reported } });
  }
});
