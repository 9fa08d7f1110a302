/** @jest-environment node */
import { createLocalDateGetter } from './data/sampleDates';
import { startTestServer } from './testClient';

const at = createLocalDateGetter('Europe/Berlin');
const paymentType = 'PAYMENT_TYPE_CREDITS_PERSONAL';
const order = {
  roomBooking: { roomRef: 'room-2', dateStart: at(12, 12), dateEnd: at(12, 13), paymentType },
  seen: { title: 'Another room' },
  price: { creditsAmount: 1000 },
};

test('ignores undocumented request fields and omits undocumented response fields in plain mode', async () => {
  const { data, signIn } = await startTestServer(undefined, { isPlain: true });
  const ben = await signIn('ben@example.com');
  const book = () => ben('POST', '/room_bookings/v1.0', order, { 'Idempotency-Key': 'k1' });
  const { body, status } = await book();
  expect(status).toBe(201);
  expect(body.roomBooking).toMatchObject({
    roomRef: 'room-2',
    room: { title: 'Atlas' },
    userOwner: { id: 'user-ben' },
  });
  for (const extra of ['userRefOwner', 'createDate']) expect(body.roomBooking).not.toHaveProperty(extra);
  expect(body.roomBooking.room).not.toHaveProperty('bookingAutoReleaseEnabled');
  // The server ignores the idempotency key, so the retry conflicts with the first booking.
  expect(await book()).toMatchObject({ status: 400, body: { type: 'EXCEPTION_BOOKING_CONFLICT' } });
  expect((await ben('PUT', '/auth/v1.0', {})).body).toBe('');

  const anna = await signIn('anna@example.com');
  expect((await anna('GET', '/notifications/v1.0/settings')).body.roomBooking).toMatchObject({ createdByAdmin: true });
  // Without `seen`, the request as shown to the administrator, the server also approves members who belong to another
  // company.
  Object.assign(data.memberships.find(({ userRef }) => userRef === 'user-ben') ?? {}, { companyRef: 'tidewater' });
  const [request] = data.membershipRequests;
  Object.assign(request ?? {}, { userRef: 'user-ben', companyRef: 'brightside' });
  const approval = { seen: { companyRef: 'tidewater' } };
  const { membership } = (await anna('POST', `/membership_requests/v1.0/${request?.id}/approve`, approval)).body;
  expect(membership.companyRef).toBe('brightside');
});

test('uses other date formats, image URLs and page lengths in plain mode', async () => {
  const { signIn } = await startTestServer(undefined, { isPlain: true });
  const ben = await signIn('ben@example.com');
  const read = async () => (await ben('GET', '/rooms/v1.0?organizationRef=harbor-pier')).body.rooms;
  const [rooms, again] = [await read(), await read()];
  expect(rooms[0].createDate).toMatch(/T\d\d:\d\d:\d\d\+02:00$/);
  expect(rooms[0].coverUrl).not.toBe(again[0].coverUrl);
  expect((await ben('GET', '/rooms/v1.0/none')).status).toBe(404);
  const { body } = await ben('GET', '/room_bookings/v1.0?organizationRef=harbor-pier');
  expect(body).toMatchObject({ roomBookings: { length: 5 }, searchQueryNext: expect.any(String) });
});
