/** @jest-environment node */
import { createIntl } from 'react-intl';
import type { Notification } from '@/data/records/notification';
import { formatUserName } from '@/data/texts/names';
import { describeNotification } from '@/features/notifications/sections/describeNotification';
import { notifyAdministrators } from '../../notifications';
import { startTestServer, type TestClient } from '../../testClient';

const intl = createIntl({ locale: 'en' });

/**
 * The request when a notification is opened: its path, and the field with the record's id. Then the fields of the
 * response for the item and the user.
 */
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

test('returns notifications that match the records in them, but none to new or former administrators', async () => {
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

  // New administrators don't get earlier notifications, and former administrators get none.
  const ben = await server.signIn('ben@example.com');
  for (const membership of server.data.memberships)
    membership.roleType = membership.userRef === 'user-ben' ? 'ADMIN_ROLE_TYPE' : 'MEMBER_ROLE_TYPE';
  for (const client of [anna, ben]) expect((await client('GET', '/notifications/v1.1')).body.notifications).toEqual([]);
});

test('names the payer of an invoice, even if an administrator has entered the payment or charged the card', async () => {
  const server = await startTestServer();
  const [anna, felix] = [await server.signIn('anna@example.com'), await server.signIn('felix@example.com')];
  const [daniel, ben] = [await server.signIn('daniel@example.com'), await server.signIn('ben@example.com')];
  // Another administrator, who is notified of Anna's actions.
  server.data.memberships.find(({ userRef }) => userRef === 'user-ben')!.roleType = 'ADMIN_ROLE_TYPE';
  const [ofFelix, ofBrightside] = [{ membershipRef: '9' }, { companyRef: 'brightside' }];
  const pay = async (client: TestClient, payer: object, payment: object) => {
    const { bill } = (await anna('POST', '/bills/v1.0', { bill: payer })).body;
    const billItem = { billRef: bill.id, description: 'Keys', amount: 5, quantity: 1, taxRate: 19 };
    await anna('POST', '/bill_items/v1.0', { billItem });
    await anna('POST', `/bills/v1.0/${bill.id}/finalize`, { skipAutoCharge: true });
    await client('POST', `/bills/v1.0/${bill.id}/pay`, payment);
    const [latest] = (await ben('GET', '/notifications/v1.1?limit=1')).body.notifications as Notification[];
    const { text } = describeNotification(latest!, { intl, navigation: { navigate: jest.fn() }, now: 0 }) ?? {};
    return `${latest?.company?.title ?? formatUserName(latest?.user)} ${text}`;
  };
  const card = { paymentMethodId: 'card-3', paymentType: 'PAYMENT_TYPE_STRIPE_CARD' };
  const external = { paymentType: 'PAYMENT_TYPE_EXTERNAL' };
  const keptCard = server.data.paymentMethods.find(({ id }) => id === card.paymentMethodId)!;
  for (const client of [felix, anna]) {
    keptCard.isDeclined = true;
    expect(await pay(client, ofFelix, card)).toBe('Felix Braun failed to pay €5.00 for an invoice');
    keptCard.isDeclined = false;
    expect(await pay(client, ofFelix, card)).toBe('Felix Braun paid €5.00 for an invoice');
  }
  expect(await pay(anna, ofFelix, external)).toBe('Felix Braun paid €5.00 for an invoice');
  expect(await pay(anna, ofBrightside, external)).toMatch(/^Brightside Design paid/);
  expect(await pay(daniel, ofBrightside, { ...card, paymentMethodId: 'card-2' })).toMatch(/^Brightside Design paid/);
});

test('returns the company of a notification until the company is deleted', async () => {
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

test('notifies administrators of every reported user, even if the user belongs to no location', async () => {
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

test('notifies an administrator of everything, except for types that they have turned off', async () => {
  const { data, signIn } = await startTestServer();
  const anna = await signIn('anna@example.com');
  const findAccount = (email: string) => data.accounts.find((account) => account.email === email);
  const [member, guest] = [findAccount('ben@example.com'), findAccount('mira@example.com')];
  const kinds = [
    ['roomBookingCreated', member, 'roomBooking', 'createdByMember'],
    ['roomBookingCreated', guest, 'roomBooking', 'createdByPublic'],
    ['roomBookingDeleted', member, 'roomBooking', 'deleted'],
    ['creditOptionPurchased', member, 'creditOption', 'purchasedByMember'],
    ['invoicePaymentFailed', guest, 'invoice', 'paymentFailed'],
  ] as const;
  const listHeard = () =>
    kinds.filter(
      ([type, viewer]) => notifyAdministrators({ data, viewer }, 'harbor-pier', type, {} as never).length > 0,
    );

  expect(listHeard()).toEqual(kinds);
  for (const kind of kinds) {
    const [, , area, name] = kind;
    await anna('PUT', '/notifications/v1.0/settings', { [area]: { [name]: false } });
    expect(listHeard()).toEqual(kinds.filter((each) => each !== kind));
    await anna('PUT', '/notifications/v1.0/settings', { [area]: { [name]: true } });
  }
});
