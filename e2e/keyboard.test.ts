import { expect, test } from './journey';
import { recordAnnouncements } from './recordAnnouncements';

const PLACE = '/suite/organizations/harbor-pier';

test('an administrator uses the app with the keyboard, and never loses the focus', async ({ page, signIn }) => {
  await signIn('anna@example.com');
  const find = (name: string) => page.getByRole('button', { name, exact: true });

  await test.step('deleting a record focuses the next one', async () => {
    await page.goto(`${PLACE}/settings/rooms`);
    await find('More, Compass').press('Enter');
    await page.getByRole('menuitem', { name: 'Delete' }).press('Enter');
    await find('OK').press('Enter');
    await expect(find('More, Compass')).toHaveCount(0);
    await expect(find('More, Lighthouse')).toBeFocused();
  });

  await test.step('holding down Enter deletes only one comment', async () => {
    await page.goto(`${PLACE}/feed/activities/activity-1`);
    const buttons = page.getByRole('button', { name: /^Delete, / });
    await expect(buttons).toHaveCount(2);
    await buttons.last().press('Shift+Tab');
    await page.keyboard.press('Tab');
    await page.keyboard.down('Enter');
    await expect(buttons).toHaveCount(1);
    await expect(buttons).toBeFocused();
    await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    // Leave enough time for a second deletion.
    await page.waitForTimeout(500);
    await expect(buttons).toHaveCount(1);
  });

  await test.step('a choice that is saved immediately returns the focus to its field', async () => {
    await page.goto(`${PLACE}/support/ticket-2`);
    const status = page.getByRole('button', { name: /^Status/ });
    await status.press('Enter');
    await page.getByRole('radio', { name: 'Solved' }).press('Enter');
    await expect(status).toHaveText(/Solved/);
    await expect(status).toBeFocused();
  });

  await test.step('a new page focuses its title', async () => {
    await page.goto(`${PLACE}/information`);
    await find('Edit').press('Enter');
    await expect(page.getByRole('heading', { name: 'Edit Information' })).toBeFocused();
  });

  await test.step('Tab reaches the formatting buttons of a text before the next field', async () => {
    const text = page.getByLabel('Description');
    await text.fill('Open ');
    await text.press('Tab');
    await find('Bold').press('Enter');
    await page.keyboard.type('late');
    await expect(text).toHaveValue('Open **late**');
    await text.press('Tab');
    await find('Link').press('Tab');
    await expect(page.getByLabel('Phone Number')).toBeFocused();
  });

  await test.step('Tab reaches a floating button before the list below it', async () => {
    await page.goto(`${PLACE}/feed`);
    await find('Create Post').press('Tab');
    await expect(page.getByRole('link', { name: '3 months ago' })).toBeFocused();
  });

  await test.step('focusing a partly visible card scrolls it into view', async () => {
    await page.goto(`${PLACE}/shop`);
    const card = page.getByRole('button', { name: /^Bicycle Repair/ });
    await expect(card).toBeInViewport();
    await expect(card).not.toBeInViewport({ ratio: 0.5 });
    await page
      .getByRole('button', { name: /^Business Address/ })
      .last()
      .press('Tab');
    await expect(card).toBeFocused();
    await expect(card).toBeInViewport({ ratio: 1 });
  });

  await test.step('sending a message keeps the focus in the input', async () => {
    await page.goto('/suite/chats');
    await page.getByRole('button', { name: /^Ben Carter/ }).press('Enter');
    const message = page.getByLabel('Message', { exact: true });
    await message.fill('On my way.');
    await find('Send').press('Enter');
    await expect(page.getByText('On my way.').last()).toBeVisible();
    await expect(message).toBeFocused();
  });

  await test.step('moving the focus between rooms keeps the scroll position of the calendar', async () => {
    await page.goto(`${PLACE}/rooms`);
    const booking = page.getByRole('button', { name: /^Interview, Daniel Okafor/ });
    await expect(booking).toBeInViewport();
    const getTop = async () => (await booking.boundingBox())?.y;
    const top = await getTop();
    await find('Atlas, Information').press('Tab');
    await expect(page.getByRole('button', { name: /^Captain’s Table, People: 14/ })).toBeFocused();
    expect(await getTop()).toBe(top);
  });

  await test.step('Tab and Shift+Tab move between the free time of a room and its bookings', async () => {
    const isFreeTimeFocused = (room: string) => expect(page.getByRole('slider', { name: room })).toBeFocused();
    await page.getByRole('slider', { name: 'Captain’s Table' }).focus();
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name: /^Budget, Grace Hill/ })).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await isFreeTimeFocused('Captain’s Table');
  });
});

test('a member reads a chat from older to newer messages, and Tab moves from there to the input', async ({
  page,
  data,
  signIn,
}) => {
  const people = { userRefSender: 'user-mei', userRefReceiver: 'user-ben' };
  const createDate = new Date().toISOString();
  for (let number = 100; number < 220; number++)
    data.chatMessages.push({ ...people, id: `line-${number}`, createDate, text: `Line ${number}` });
  await signIn('ben@example.com');
  await page.goto('/suite/chats/user-mei');
  const lines = page.getByText(/^Line \d+$/).and(page.locator(':not(button *)'));
  await expect(lines.last()).toBeInViewport();
  const texts = await lines.allTextContents();
  expect(texts).toEqual([...texts].sort());
  expect(texts.at(-1)).toBe('Line 219');

  // Scrolling to the oldest message loads earlier ones above it, but doesn't move it.
  const oldest = page.getByText(texts[0] ?? '', { exact: true });
  await oldest.scrollIntoViewIfNeeded();
  await expect.poll(() => lines.count()).toBeGreaterThan(texts.length);
  await expect(oldest).toBeInViewport();

  const message = page.getByLabel('Message', { exact: true });
  await page.getByRole('group').last().press('Tab');
  await expect(message).toBeFocused();
  await message.press('Shift+Tab');
  await expect(lines.last()).toBeInViewport();
});

test('a member keeps the selected time when the calendar fails to refetch, and the screen reader announces it', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_FAILED/);
  // The calendar refetches every 30 seconds, so run all intervals 20 times as fast.
  await page.addInitScript(() => {
    const { setInterval } = window;
    Object.assign(window, { setInterval: (run: () => void, pause: number) => setInterval(run, pause / 20) });
  });
  const getAnnouncements = await recordAnnouncements(page);
  await signIn('ben@example.com');
  await page.goto(`${PLACE}/rooms`);
  const room = page.getByRole('slider', { name: 'Lighthouse' });
  await room.press('ArrowDown');
  await room.press('ArrowDown');
  const time = (await room.getAttribute('aria-valuetext')) ?? '';
  await page.route('**/api/room_bookings/**', (route) => route.abort());
  await expect.poll(getAnnouncements).toEqual(["Couldn't check availability."]);
  await expect(room).toBeFocused();
  await expect(room).toHaveAttribute('aria-valuetext', time);
});

test('a screen reader announces why a sign-in code was rejected', async ({ page, expectedErrors }) => {
  expectedErrors.push(/status of 400/);
  const getAnnouncements = await recordAnnouncements(page);
  await page.goto('/');
  await page.getByRole('button', { name: 'Log In' }).press('Enter');
  await page.getByLabel('Email').fill('ben@example.com');
  await page.getByLabel('Email').press('Enter');
  await page.getByLabel('Confirmation Code').fill('123456');
  await expect.poll(getAnnouncements).toEqual(['Type a valid code from the email message.']);
});

test('a screen reader announces the messages of a page or tab only while it is visible', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_FAILED/);
  await page.route('**/api/notifications/**', (route) => route.abort());
  const failure = page.waitForEvent('requestfailed');
  const getAnnouncements = await recordAnnouncements(page);
  await signIn('anna@example.com');
  await page.goto(`${PLACE}/community`);
  await failure;
  await page.getByRole('button', { name: 'Search' }).press('Enter');
  await page.getByRole('textbox', { name: 'Search' }).fill('brightside');
  await expect(page.getByText('Nothing found.')).toHaveCount(1);
  expect(await getAnnouncements()).toEqual([]);
  await page.getByRole('tab', { name: 'Requests' }).last().press('Enter');
  await expect.poll(getAnnouncements).toEqual(['Nothing found.']);
});
