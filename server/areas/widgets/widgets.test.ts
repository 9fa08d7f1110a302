/** @jest-environment node */
import type { Organization } from '@/data/records/organization';
import { createInvoice } from '../../invoices';
import { startTestServer } from '../../testClient';

test('nobody is reminded of an event that was called off, or of an invoice of nothing', async () => {
  const server = await startTestServer();
  const { events, memberships, organizations } = server.data;
  const swim = events.find(({ title }) => title === 'Winter Swim');
  const membershipRef = String(memberships.find(({ userRef }) => userRef === 'user-liam')?.id);
  const invoice = createInvoice(server.data, organizations[0] as Organization, { membershipRef });
  invoice.finalizeDate = invoice.createDate;

  const liam = await server.signIn('liam@example.com');
  const read = async () => JSON.stringify((await liam('GET', '/widgets/v1.0')).body);
  const before = await read();
  expect(before).not.toContain('Winter Swim');
  expect(before).not.toContain(invoice.title);

  Object.assign(swim ?? {}, { cancelDate: undefined });
  invoice.amountWithUpcomingItems = 5;
  const after = await read();
  expect(after).toContain('Winter Swim');
  expect(after).toContain(invoice.title);
});

test('a meeting is among what comes up for all who are invited', async () => {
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
