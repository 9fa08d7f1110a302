import type { Page, WebSocketRoute } from '@playwright/test';
import { expect, tapButton, test } from './journey';

/** Finds a message in the conversation. The chat list behind it has a preview of the last message. */
const findMessage = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).and(page.locator(':not(button *)'));

async function write(page: Page, text: string) {
  await page.getByLabel('Message', { exact: true }).fill(text);
  await tapButton(page, 'Send');
}

async function chooseFromMenu(page: Page, text: string, entry: string) {
  // Wait until the list has stopped moving.
  await findMessage(page, text).hover();
  const box = await findMessage(page, text).boundingBox();
  const devTools = await page.context().newCDPSession(page);
  const touchPoints = [{ x: (box?.x ?? 0) + 10, y: (box?.y ?? 0) + 10 }];
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await expect(page.getByRole('menuitem', { name: entry })).toBeVisible();
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.getByRole('menuitem', { name: entry }).tap();
}

test('two members chat, lose the connection, and one blocks and unblocks the other', { tag: '@plain' }, async ({
  page,
  openDevice,
  signIn,
  connection,
}) => {
  const lines: WebSocketRoute[] = [];
  await page.routeWebSocket(/\/chats\?/, (line) => {
    line.connectToServer();
    lines.push(line);
  });
  await signIn('ben@example.com');
  await page.goto('/suite/chats/user-mei');
  await expect(page.getByText('No Messages')).toBeVisible();

  const other = await openDevice();
  await other.goto('/welcome/mei?path=/suite/organizations');
  await expect(other.getByRole('tab', { name: 'Chats', exact: true })).toBeVisible();

  await test.step('the unread message is counted, and its sender sees when it was read', async () => {
    await write(page, ' Tea? ');
    await expect(page.getByText(/^\d+:\d\d [AP]M$/).last()).toBeVisible();
    await other.getByRole('tab', { name: 'Chats, 1' }).tap();
    await other.getByRole('button', { name: /Ben Carter.*Tea\?/ }).tap();
    await expect(page.getByText(/• Seen$/)).toBeVisible();
    await write(other, 'In five minutes.');
    await expect(findMessage(page, 'In five minutes.')).toBeVisible();
  });

  await test.step('messages that arrive in an open conversation are marked as seen', async () => {
    for (const text of ['With milk?', 'Or lemon?', 'Both?']) {
      await write(page, text);
      await expect(page.getByText(/• Seen$/)).toBeVisible();
    }
  });

  await test.step('a message written without a connection can be resent, and arrives once', async () => {
    await connection.lose();
    for (const line of lines) await line.close();
    await write(page, 'I am in the lift');
    await write(other, 'It is ready');
    await connection.restore();
    await expect(findMessage(page, 'It is ready')).toBeVisible();
    await chooseFromMenu(page, 'I am in the lift', 'Retry Sending');
    await expect(findMessage(other, 'I am in the lift')).toHaveCount(1);
    await expect(findMessage(page, 'I am in the lift')).toHaveCount(1);
  });

  await test.step('both members see a photo', async () => {
    await tapButton(page, 'Attach');
    const fileChooser = page.waitForEvent('filechooser');
    await page.getByRole('menuitem', { name: 'Gallery' }).tap();
    await (await fileChooser).setFiles({ name: 'tea.png', mimeType: 'image/png', buffer: await page.screenshot() });
    for (const side of [page, other]) await expect(side.getByRole('button', { name: 'tea.jpg' })).toBeVisible();
  });

  await test.step('sending a message scrolls down to it', async () => {
    await page.setViewportSize({ width: 390, height: 480 });
    const first = findMessage(page, 'Tea?');
    await page.mouse.move(200, 240);
    await expect(async () => {
      await page.mouse.wheel(0, -500);
      await expect(first).toBeInViewport({ timeout: 500 });
    }).toPass();
    await write(page, 'Biscuits?');
    await expect(findMessage(page, 'Biscuits?')).toBeInViewport();
    await expect(first).not.toBeInViewport();
  });

  await test.step("a blocked member can't send messages until the other one has unblocked them", async () => {
    await other.getByRole('button', { name: 'Ben Carter' }).first().tap();
    await tapButton(other, 'More');
    await other.getByRole('menuitem', { name: 'Block' }).tap();
    await tapButton(other, 'OK');
    await expect(other.getByText('The user is blocked.').last()).toBeVisible();
    await write(page, 'Hello?');
    await expect(page.getByText('The user is not available.')).toBeVisible();
    await expect(findMessage(page, 'Not sent')).toBeVisible();
    await expect(page.getByText('Not sent')).toHaveCount(2);

    await tapButton(other, 'More');
    await other.getByRole('menuitem', { name: 'Unblock' }).tap();
    await expect(other.getByText(/^Product designer/)).toBeVisible();
    await other.goBack();
    await expect(other.getByLabel('Message', { exact: true })).toBeVisible();
    await expect(findMessage(other, 'Hello?')).toHaveCount(0);
    await chooseFromMenu(page, 'Hello?', 'Retry Sending');
    await expect(findMessage(other, 'Hello?')).toBeVisible();
  });
});

test("a user doesn't see the chats of the previous user of the same device", async ({ page, signIn }) => {
  await signIn('ben@example.com');
  await page.goto('/suite/chats');
  await expect(page.getByText('Hugo Martin')).toBeVisible();
  await page.goto('/welcome/mei?path=/suite/chats');
  await expect(page.getByText('No Chats')).toBeVisible();
  await expect(page.getByText('Hugo Martin')).toHaveCount(0);
});

test("a member who has blocked another one on a different device can't write to them here either", async ({
  page,
  data,
  signIn,
  connection,
}) => {
  const lines: WebSocketRoute[] = [];
  await page.routeWebSocket(/\/chats\?/, (line) => {
    line.connectToServer();
    lines.push(line);
  });
  await signIn('ben@example.com');
  await page.goto('/suite/chats');
  await page.getByText('Hugo Martin').tap();
  await connection.lose();
  for (const line of lines) await line.close();
  data.blocks.push({ userRef: 'user-ben', blockedRef: 'user-hugo' });
  await write(page, 'Are you there?');
  await expect(findMessage(page, 'Not sent')).toBeVisible();

  await connection.restore();
  await expect(page.getByText('The user is blocked.')).toBeVisible();
  await page.reload();
  await expect(page.getByText('The user is blocked.')).toBeVisible();
  await expect(page.getByLabel('Message', { exact: true })).toBeHidden();
});

test('a member opens a chat with a user who has blocked them, and its messages are marked as read', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('ben@example.com');
  data.blocks.push({ userRef: 'user-anna', blockedRef: 'user-ben' });
  const isSeen = () =>
    data.readReceipts.some(
      ({ date, interlocutorRef, userRef }) =>
        userRef === 'user-ben' &&
        interlocutorRef === 'user-anna' &&
        data.chatMessages.every(({ createDate, userRefSender }) => userRefSender !== 'user-anna' || createDate < date),
    );
  expect(isSeen()).toBe(false);
  await page.goto('/suite/chats/user-anna');
  await expect(page.getByText('The user is not available.')).toBeVisible();
  await expect.poll(isSeen).toBe(true);
});
