/*
 * Follows support tickets from creation to solution, as seen by guests, members and
 * administrators, including comments, photos, badges and notifications. Where several users take
 * part, they take turns in the same page by signing in again, and `data` carries their tickets and
 * badges from one to the next. The two helpers below work on an open ticket and return without
 * waiting for the server, so the callers check whether the upload or comment has succeeded or
 * failed.
 */
import type { Page } from '@playwright/test';
import { dropResponse, expect, tapButton, test, typeEmailAndCode } from './journey';

const HOME = '/suite/organizations/harbor-pier';

async function comment(page: Page, text: string) {
  await page.getByLabel('Add a comment...').fill(text);
  await tapButton(page, 'Send');
}

async function attachPhoto(page: Page) {
  await tapButton(page, 'Attach');
  // Starts to wait before the tap that opens the chooser, because the event could otherwise fire
  // unnoticed. The promise is awaited only after the tap; awaiting it here would block the test.
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Gallery' }).tap();
  // A screenshot of the current page serves as the photo, so the test needs no image file.
  await (await fileChooser).setFiles({ name: 'cold.png', mimeType: 'image/png', buffer: await page.screenshot() });
}

test('a member reports a cold room with a photo, and an administrator answers and solves the ticket', {
  tag: '@slow',
}, async ({ page, data, signIn }) => {
  // Starts without badges, so that the counts below come from this ticket alone.
  data.badges = [];
  // Both users reach the ticket through the home page, which also checks their badge. The pattern
  // accepts "Support, 1" but neither "Support, 2" nor "Support, 12".
  const openFromHome = async () => {
    await page.goto(HOME);
    // The badge counts each ticket only once, even with several updates.
    await tapButton(page, /^Support,? ?1$/);
    await tapButton(page, /#8 Temperature and Ventilation/);
  };

  await test.step('the member creates a ticket', async () => {
    await signIn('ben@example.com');
    await page.goto(`${HOME}/support`);
    await tapButton(page, 'Create Ticket');
    // Submitting the empty form has to report both missing fields at once and keep the form open.
    await tapButton(page, 'Submit');
    await expect(page.getByText('Select a Type.')).toBeVisible();
    await expect(page.getByText('Please describe how can we help.')).toBeVisible();
    await page.getByLabel('Type').selectOption({ label: 'Temperature and Ventilation' });
    await page.getByPlaceholder('How can we help?').fill('It is freezing in Lighthouse.');
    await tapButton(page, 'Submit');
    await tapButton(page, /#8 Temperature and Ventilation/);
    await expect(page.getByText('created this ticket')).toBeVisible();

    await attachPhoto(page);
    await expect(page.getByRole('button', { name: 'Photo', exact: true })).toBeVisible();
  });

  await test.step('an administrator assigns the ticket to herself, answers and solves it', async () => {
    await signIn('anna@example.com');
    await openFromHome();
    await tapButton(page, /^Assignee/);
    await page.getByRole('radio', { name: 'Anna Keller' }).tap();
    await expect(page.getByText('assigned Anna Keller to this ticket')).toBeVisible();
    await comment(page, 'I bring a heater.');
    await expect(page.getByText('Anna Keller I bring a heater.')).toBeVisible();
    await tapButton(page, /^Status/);
    await page.getByRole('radio', { name: 'Solved' }).tap();
    await expect(page.getByText('changed status to Solved')).toBeVisible();
    // One badge for the comment and one for the new status.
    expect(data.badges.map(({ userRef }) => userRef)).toEqual(['user-ben', 'user-ben']);
  });

  await test.step('the member reads the answer', async () => {
    await signIn('ben@example.com');
    await openFromHome();
    await expect(page.getByText('Anna Keller I bring a heater.')).toBeVisible();
    // Opening the ticket clears both badges of the member. This can finish after the text is
    // shown, so the list is polled.
    await expect.poll(() => data.badges).toEqual([]);
  });
});

test('a guest signs in while creating a ticket', { tag: '@slow' }, async ({ page, data }) => {
  await page.goto('/suite/organizations/riverside-lofts/support');
  await expect(page.getByText('No Tickets')).toBeVisible();
  await tapButton(page, 'Create Ticket');
  // The sign-in interrupts the creation of the ticket, and the form has to follow without another
  // tap on the button.
  await typeEmailAndCode(page, data, 'oskar@example.com');
  await page.getByLabel('Type').selectOption({ label: 'Other' });
  await page.getByPlaceholder('How can we help?').fill('Is there a view?');
  await tapButton(page, 'Submit');
  // Ticket numbers count separately for each organization: this one starts at 1, while the ticket
  // in the test above is number 8.
  await expect(page.getByRole('button', { name: /#1 Other/ })).toBeVisible();
  expect(data.tickets.at(-1)).toMatchObject({ userRefRequester: 'user-oskar', description: 'Is there a view?' });
});

test('an administrator chooses which administrators are notified of new tickets', async ({ page, data, signIn }) => {
  // The filter creates a new list but keeps the same record objects, so changes made through
  // `members` also reach `data`.
  const members = data.memberships.filter(({ organizationRef }) => organizationRef === 'harbor-pier');
  const getManagers = () => members.filter((each) => each.isSupportManager).map(({ userRef }) => userRef);
  const openManagers = async () => {
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Select Support Managers' }).tap();
  };

  await signIn('anna@example.com');
  // A locator searches the page anew whenever it is used, so this one also works after the page
  // has been opened again.
  const noManagerHint = page.getByText('Support managers are notified about new tickets.');
  // Ben is no longer an administrator, so nobody is notified.
  for (const each of members) each.isSupportManager = each.userRef === 'user-ben';
  await page.goto(`${HOME}/support`);
  await expect(noManagerHint).toBeVisible();

  // Now Ben and Anna are both marked. Ben is still offered in the dialog because he is marked,
  // which lets Anna remove him.
  for (const each of members) if (each.userRef === 'user-anna') each.isSupportManager = true;
  await page.goto(`${HOME}/support`);
  await openManagers();
  await page.getByRole('checkbox', { name: 'Ben Carter' }).tap();
  await tapButton(page, 'Save');
  await expect.poll(getManagers).toEqual(['user-anna']);

  await openManagers();
  // Ben is neither an administrator nor a support manager any more, so Anna is the only choice
  // left.
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await page.getByRole('checkbox', { name: 'Anna Keller' }).tap();
  await tapButton(page, 'Save');
  await expect(noManagerHint).toBeVisible();
  expect(getManagers()).toEqual([]);
});

test('a member reads tickets without a connection, and sends a comment once the connection is back', async ({
  page,
  signIn,
  connection,
}) => {
  await signIn('ben@example.com');
  await page.goto(`${HOME}/support`);
  await tapButton(page, /#6 Internet/);
  // The ticket has to be loaded once while online, or there would be nothing to show after the
  // connection is lost.
  await expect(page.getByText(/near the printer/)).toBeVisible();
  await connection.lose();
  await page.goBack();
  await tapButton(page, /#6 Internet/);
  await expect(page.getByText(/near the printer/)).toBeVisible();
  await comment(page, 'It works again!');
  // A failed comment stays in the field and can be sent again. The field is emptied only after the
  // comment has been saved.
  await expect(page.getByRole('button', { name: 'Send', exact: true })).toBeEnabled();
  await expect(page.getByLabel('Add a comment...')).toHaveValue('It works again!');
  await connection.restore();
  await tapButton(page, 'Send');
  await expect(page.getByText('Ben Carter It works again!')).toBeVisible();
  await expect(page.getByLabel('Add a comment...')).toHaveValue('');

  // The back button doesn't close this dialog, because that would discard the photo.
  await connection.lose();
  await attachPhoto(page);
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Retry' })).toBeVisible();
  await page.goBack();
  await connection.restore();
  // This button exists only if the dialog has survived the step back, so the tap also checks that
  // the photo is still there.
  await tapButton(page, 'Retry');
  const photos = page.getByRole('button', { name: 'Photo', exact: true });
  // The failed attempt and the retry must result in a single photo.
  await expect(photos).toHaveCount(1);

  // If the response is lost, a photo may be saved although the member has given up on it.
  await page.route(
    '**/support/v1.0/tickets/comment',
    async (route) => {
      // The connection is lost only once the request is on its way; losing it earlier would repeat
      // the case above, in which nothing is saved. The handler runs a single time, so later
      // requests go through.
      await connection.lose();
      await dropResponse(route);
    },
    { times: 1 },
  );
  await attachPhoto(page);
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Retry' })).toBeVisible();
  await connection.restore();
  await tapButton(page, 'Cancel');
  // The member has cancelled, but the photo was saved. The ticket has to show it next to the first
  // one, so the app can't rely on the failed request alone.
  await expect(photos).toHaveCount(2);

  await connection.lose();
  // This ticket hasn't been opened before, so there is no stored copy and the page offers a retry
  // instead.
  await page.goto(`${HOME}/support/ticket-7`);
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
});
