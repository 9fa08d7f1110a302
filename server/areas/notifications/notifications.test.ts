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
});
