import type { Page, Route } from '@playwright/test';
import type { Room } from '../src/data/records/room';
import {
  choosePhoto,
  dropResponse,
  expect,
  expectStored,
  tapButton,
  tapMenuItem,
  test,
  typeEmailAndCode,
} from './journey';

test('a guest signs up while booking a room, and continues the booking', { tag: ['@plain', '@slow'] }, async ({
  page,
  data,
  expectedErrors,
}) => {
  // Guests can't fetch bookings, and nonmembers can't fetch the members of a location.
  expectedErrors.push(/status of 401 .*room_bookings/, /status of 403 .*memberships/);
  const email = 'mira@example.com';
  const [room] = data.rooms as [Room];
  room.visibilityType = 'public';
  for (const organization of data.organizations) organization.roomsVisibilityType = 'public';
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);

  await page.goto(`/suite/organizations/${room.organizationRef}/rooms?date=${tomorrow}`);
  await page.getByRole('slider').first().press(' ');
  await page.getByLabel('Email').press('Enter');
  await expect(page.getByText("The email couldn't be sent.")).toBeVisible();
  await typeEmailAndCode(page, data, email);

  await test.step('the welcome screens ask for consent, a name and a photo', async () => {
    await expect(page.getByRole('heading', { name: 'Welcome to Harbor Workspaces' })).toBeVisible();
    await tapButton(page, 'Continue');
    await page.goBack();
    await expect(page.getByRole('heading', { name: 'Data & Privacy' })).toBeVisible();
    await tapButton(page, 'Continue');

    await choosePhoto(page);
    await tapButton(page, 'Continue');
    await expect(page.getByText('Type a First Name.')).toBeVisible();
    await page.getByLabel('First Name').fill('Mira');
    await tapButton(page, 'Continue');

    await expect(page.getByText('govern your access')).toBeVisible();
    await tapButton(page, 'Continue');
    await expect(page.getByText("You're All Set")).toBeVisible();
    await tapButton(page, 'Done');
  });

  await expect(page.getByLabel('Memo')).toBeVisible();
  expect(data.accounts.find((account) => account.email === email)).toMatchObject({
    privacyConsentDate: expect.any(String),
    termsConsentDate: expect.any(String),
    user: { name: 'Mira', photoUrl: expect.any(String) },
  });
});

test("a member's data is deleted from the device when their session ends, and the next user doesn't see it", async ({
  page,
  data,
  signIn,
  connection,
  expectedErrors,
}) => {
  const ofBen = page.getByText('INV-0041');
  await signIn('ben@example.com');
  await page.goto('/');
  await expect(ofBen).toBeVisible();

  await test.step("a restart without a connection shows the member's data", async () => {
    await expectStored(page, 'INV-0041');
    await connection.lose();
    await page.reload();
    await expect(ofBen).toBeVisible();
    await connection.restore();
  });

  await test.step('the server ends the session, and the data disappears', async () => {
    expectedErrors.push(/status of 401/);
    data.sessions.length = 0;
    await page.reload();
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
    await expect(ofBen).toBeHidden();
  });

  await test.step('another user signs in, and is still signed in after a restart without a connection', async () => {
    await tapButton(page, 'Log In');
    await typeEmailAndCode(page, data, 'felix@example.com');
    await expect(page.getByRole('button', { name: 'Log In' })).toBeHidden();
    // Wait for Felix's memberships, because they are stored later than his account.
    await expectStored(page, '"userRef":"user-felix","organizationRef":"harbor-pier"');
    await connection.lose();
    await page.reload();
    await expect(page.getByText('Harbor Pier', { exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Log In' })).toBeHidden();
    await expect(ofBen).toBeHidden();
  });
});

test("a member's open form closes when another user signs in through a second window", async ({ page, signIn }) => {
  await signIn('ben@example.com');
  const join = await openFreeEvent(page);

  const window = await page.context().newPage();
  await window.goto('/welcome/felix');
  await expect(join).toBeHidden();
});

test("an administrator's draft is restored after their session has expired, until they discard it", async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  const title = page.getByLabel('Title');
  const description = page.getByLabel('Description');
  const open = async () => {
    // The sign-in dialog navigates back in the browser's history when it closes, which can leave a page that was just
    // opened. So open the page again until it stays.
    await expect(async () => {
      await page.goto('/suite/organizations/harbor-pier/information');
      await expect(page.getByRole('button', { name: 'Create', exact: true })).toBeVisible({ timeout: 10_000 });
    }).toPass();
    await tapButton(page, 'Create');
  };
  await signIn('anna@example.com');
  await open();
  await title.fill('The Dishwasher');
  await description.fill('It starts at five.');
  expectedErrors.push(/status of 401/);
  data.sessions.length = 0;
  await tapButton(page, 'Create');
  await expect(title).toBeHidden();
  await expectStored(page, 'It starts at five.');

  await page.goto('/');
  await tapButton(page, 'Log In');
  await typeEmailAndCode(page, data, 'anna@example.com');
  await expect(page.getByRole('button', { name: 'Log In' })).toBeHidden();
  await open();
  await expect(description).toHaveValue('It starts at five.');
  await page.goBack();
  await tapButton(page, 'Create');
  await expect(description).toHaveValue('It starts at five.');
  await page.getByRole('link', { name: 'Go Back' }).tap();
  await tapButton(page, 'Create');
  await expect(description).toHaveValue('');
});

test('a guest opens the sign-in link from the email in a new window, which also signs in the first window', async ({
  page,
  data,
}) => {
  await page.goto('/suite/organizations/harbor-pier/events');
  await page.getByText('Open Doors').tap();
  await tapButton(page, 'Join');
  await page.getByLabel('Email').fill('ben@example.com');
  await tapButton(page, 'Continue');
  await expect(page.getByLabel('Confirmation Code')).toBeVisible();

  const window = await page.context().newPage();
  const { pathname, search } = new URL(data.mails[0]?.link ?? '');
  await window.goto(pathname + search);
  await expect(page.getByRole('button', { name: 'Join for free' })).toBeVisible();
});

test('a guest signs in with the link from the email, which works only once', async ({ page, data, expectedErrors }) => {
  await page.request.post('/api/auth/v1.0/code', { data: { email: 'ben@example.com' } });
  const link = new URL(data.mails[0]?.link ?? '');
  await page.goto(link.pathname + link.search);
  await expect(page.getByText('Pay Personal Invoice')).toBeVisible();
  await expect(page).toHaveURL('/suite/organizations');

  data.sessions.length = 0;
  expectedErrors.push(/status of 401/, /status of 400 .*signin/);
  await page.goto(link.pathname + link.search);
  await expect(page.getByLabel('Email')).toHaveValue('ben@example.com');
});

test('a member restarts the app after a crash, and the stored data that caused the crash is deleted', async ({
  page,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/is not a function/);
  await signIn('ben@example.com');
  // The tab bar shows the badges. An error outside of a page crashes the whole app.
  await page.route('**/api/badges/**', (route) => route.fulfill({ json: { badges: {} } }));
  await page.goto('/');
  await expect(page.getByText('The issue could be fixed already. Try updating the app.')).toBeVisible();

  // The invalid data is stored, so that the app crashes at every start.
  await expectStored(page, 'badges":{}');
  await page.unroute('**/api/badges/**');
  await tapButton(page, 'Update');
  await expect(page.getByText('Harbor Pier', { exact: true })).toBeVisible();
});

test('a member sees an error when they join an event after their session has ended', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 401/);
  await signIn('ben@example.com');
  const join = await openFreeEvent(page);
  data.sessions.length = 0;
  await join.tap();

  // The form closes at the same time, but the alert must stay open.
  const alert = page.getByRole('dialog').getByText('Authorization failed.');
  await expect(join).toBeHidden();
  await expect(alert).toBeVisible();
  await page.goBack();
  await expect(alert).toBeHidden();
  await expect(page).toHaveURL(/\/events\/event-/);
});

test("a member finds their draft after their session has ended, and the next user doesn't see it", async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 401/);
  const description = page.getByPlaceholder('How can we help?');
  const endSession = async () => {
    await page.getByLabel('Type').selectOption({ label: 'Other' });
    // If another request failed first, the form would close before it is submitted.
    const endBeforeSubmit = (route: Route) => {
      data.sessions.length = 0;
      return route.continue();
    };
    await page.route('**/support/v1.0/tickets', endBeforeSubmit, { times: 1 });
    await tapButton(page, 'Submit');
    await tapButton(page, 'OK');
    await tapButton(page, 'Create Ticket');
  };
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/riverside-lofts/support');
  await tapButton(page, 'Create Ticket');
  await description.fill('The lock of my drawer jams.');
  await endSession();

  await typeEmailAndCode(page, data, 'ben@example.com');
  await expect(description).toHaveValue('The lock of my drawer jams.');
  await endSession();

  await typeEmailAndCode(page, data, 'felix@example.com');
  await expect(description).toHaveValue('');
});

test('a member signs out, and their data is deleted from the device even if the response is lost', async ({
  page,
  signIn,
  connection,
  expectedErrors,
}) => {
  expectedErrors.push(/status of 401/, /ERR_INTERNET_DISCONNECTED/);
  const text = 'The lock of my drawer jams.';
  await signIn('ben@example.com');
  await page.goto('/suite/organizations/riverside-lofts/support');
  await tapButton(page, 'Create Ticket');
  await page.getByPlaceholder('How can we help?').fill(text);
  await expectStored(page, text);

  await page.goto('/suite/account');
  const signOut = async () => {
    await tapMenuItem(page, 'Log out');
    await expect(page.getByText('They will be lost if you log out.')).toBeVisible();
    await tapButton(page, 'OK');
  };
  await connection.lose();
  await signOut();
  await expect(page.getByRole('dialog').getByText('Something went wrong. Try again.')).toBeVisible();
  await tapButton(page, 'OK');
  await connection.restore();

  await page.route('**/signout', async (route) => {
    await page.getByRole('progressbar').waitFor();
    await dropResponse(route);
  });
  await signOut();
  await expect(page.getByText('Log in to create or manage your account.')).toBeVisible();
  await expectStored(page, text, false);
});

/** Opens the form to join a free event. Returns its submit button. */
async function openFreeEvent(page: Page) {
  await page.goto('/suite/organizations/harbor-pier/events');
  await page.getByText('Open Doors').tap();
  await tapButton(page, 'Join');
  const join = page.getByRole('button', { name: 'Join for free' });
  await expect(join).toBeEnabled();
  return join;
}
