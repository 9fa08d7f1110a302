/** @jest-environment node */
import type { Organization } from '@/data/records/organization';
import { createInvoice } from '../../money/invoices';
import { freezeDate, startTestServer } from '../../testClient';

test('omits cancelled events, invoices without an amount and visitors who have left', async () => {
  const server = await startTestServer();
  const { events, memberships, organizations, visits } = server.data;
  const swim = events.find(({ title }) => title === 'Winter Swim');
  const membershipRef = String(memberships.find(({ userRef }) => userRef === 'user-liam')?.id);
  const invoice = createInvoice(server.data, organizations[0] as Organization, { membershipRef });
  invoice.finalizeDate = invoice.createDate;
  const maria = visits.find(({ visitorName }) => visitorName === 'Maria');
  Object.assign(maria ?? {}, { userRefHost: 'user-liam', checkOutDate: new Date().toISOString() });

  const liam = await server.signIn('liam@example.com');
  const read = async () => JSON.stringify((await liam('GET', '/widgets/v1.0')).body);
  const before = await read();
  expect(before).not.toContain('Winter Swim');
  expect(before).not.toContain(invoice.title);
  expect(before).not.toContain('Maria');

  Object.assign(swim ?? {}, { cancelDate: undefined });
  invoice.amountWithUpcomingItems = 5;
  Object.assign(maria ?? {}, { checkOutDate: undefined });
  const after = await read();
  expect(after).toContain('Winter Swim');
  expect(after).toContain(invoice.title);
  expect(after).toContain('Maria');
});

test('lists a room booking for all its attendees', async () => {
  const server = await startTestServer();
  const booking = server.data.roomBookings.find(
    ({ deleteDate, dateEnd }) => !deleteDate && Date.parse(dateEnd) > Date.now(),
  );
  Object.assign(booking ?? {}, { title: 'Next year', attendees: [{ id: 'attendee', user: { id: 'user-grace' } }] });
  const grace = await server.signIn('grace@example.com');
  const { items } = (await grace('GET', '/widgets/v1.0')).body;
  expect(items).toContainEqual(
    expect.objectContaining({ roomBooking: expect.objectContaining({ id: booking?.id, title: 'Next year' }) }),
  );
});

test('lists a visitor without a check-in only until midnight', async () => {
  freezeDate(Date.UTC(2027, 5, 16, 21));
  const server = await startTestServer();
  const visit = server.data.visits.find(({ checkInDate }) => !checkInDate);
  Object.assign(visit ?? {}, { date: '2027-06-16T18:00:00Z', organizationRef: 'harbor-pier' });
  const host = await server.signIn(
    server.data.accounts.find(({ userRef }) => userRef === visit?.userRefHost)?.email ?? '',
  );
  const isShown = async () => JSON.stringify((await host('GET', '/widgets/v1.0')).body).includes(visit?.code ?? '');
  expect(await isShown()).toBe(true);
  jest.setSystemTime(Date.UTC(2027, 5, 16, 23));
  expect(await isShown()).toBe(false);
  // Visitors who have checked in are listed until they check out.
  Object.assign(visit ?? {}, { checkInDate: '2027-06-16T20:00:00Z' });
  expect(await isShown()).toBe(true);
  jest.useRealTimers();
});
