/** @jest-environment node */
import { startTestServer } from '../../testClient';

test('lets administrators create, edit and delete the rooms of their location', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const ben = await server.signIn('ben@example.com');
  const sent = { organizationRef: 'harbor-pier', title: 'Galley', imageKey: 'room-1', priceMoney: 5, id: 'room-1' };

  expect((await ben('POST', '/rooms/v1.0', { room: sent })).status).toBe(403);
  const { room } = (await anna('POST', '/rooms/v1.0', { room: sent })).body;
  expect(room).toMatchObject({
    title: 'Galley',
    companies: [],
    imageUrl: `${server.address}/files/room-1`,
    moneyPriceDiscounted: 5,
    createDate: expect.any(String),
  });
  expect(room.id).not.toBe('room-1');

  const path = `/rooms/v1.0/${room.id}`;
  const { imageKey, ...rest } = room;
  const googleCalendarId = 'pantry@example.com';
  const change = { room: { ...rest, title: 'Pantry', googleCalendarId, organizationRef: 'old-town-studios' } };
  const changed = (await anna('PUT', path, change)).body.room;
  expect(changed).toMatchObject({ title: 'Pantry', organizationRef: 'harbor-pier' });
  expect(changed).not.toHaveProperty('imageUrl');
  await anna('PUT', path, { room: { ...changed, visibilityType: 'public' } });
  expect((await anna('GET', path)).body.room).toHaveProperty('googleCalendarId', googleCalendarId);
  expect((await ben('GET', path)).body.room).not.toHaveProperty('googleCalendarId');

  expect((await ben('DELETE', path)).status).toBe(403);
  await anna('DELETE', path);
  expect((await anna('GET', path)).body.type).toBe('EXCEPTION_PROPERTY_NOT_FOUND');
});
