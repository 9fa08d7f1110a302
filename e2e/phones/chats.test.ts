import { expect, test } from './phoneJourney';

test('a member sends a photo from the library', async ({ start, data }) => {
  const phone = await start({ email: 'ben@example.com', device: { link: 'workspace://suite/chats/user-anna' } });
  const files = data.files.size;
  await phone.tap('Attach');
  await phone.tap('Gallery');
  await expect.poll(() => data.files.size).toBe(files + 1);
  expect(phone.errors()).toEqual([]);
});

test('a member deletes a message with the menu that a long press opens', async ({ start }) => {
  const device = { link: 'workspace://suite/chats/user-anna' };
  const phone = await start({ email: 'ben@example.com', device });
  await phone.type('Message', 'Tea?');
  await phone.tap('Send');
  await phone.hold('Tea?');
  await phone.tap('Delete');
  await expect.poll(() => phone.read()).not.toContain('Tea?');
  expect(phone.errors()).toEqual([]);
});

test('a member sends a draft without a connection, closes the app immediately, and still finds the message', async ({
  start,
}) => {
  const device = { link: 'workspace://suite/chats/user-anna' };
  const { memory, ...phone } = await start({ email: 'ben@example.com', device });
  await phone.type('Message', 'Tea?');
  phone.turnOff();
  const offline = await start({ memory, device, connection: { isOffline: true } });
  // Don't wait until the app is idle, because it stores everything by then.
  offline.tap('Send').catch(() => undefined);
  await expect.poll(() => offline.read(), { intervals: [5] }).not.toContain('[Tea?]');
  offline.turnOff();

  const later = await start({ memory, device });
  expect(later.read()).toContain('Not sent');
});
