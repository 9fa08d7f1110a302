/*
 * Checks the home page of a member and of a new user: cards, door access, join requests and
 * tickets. Tests change `data` while the page is open to see whether it picks up the new state,
 * and cut the connection to see what still works from stored data. What should be available
 * offline has to be loaded before `connection.lose()`, and the connection must be back before a
 * test relies on fresh data.
 */
import { drag, expect, expectStored, setVisibility, test } from './journey';

// Grants the permission and fixes the position, so the door that needs the phone's location can be
// unlocked without a prompt.
test.use({ permissions: ['geolocation'], geolocation: { latitude: 53.5438, longitude: 9.9943 } });

test('a member unlocks doors and sees current data on the home page, and the stored data when offline', async ({
  page,
  data,
  signIn,
  connection,
  expectedErrors,
}) => {
  // Remove Ben's tickets: the card of a current event would come first, and there is a talk every evening.
  data.eventUsers = data.eventUsers.filter(({ userRef }) => userRef !== 'user-ben');
  await signIn('ben@example.com');
  await page.goto('/');

  await test.step('the home page shows the number of unread posts and an unpaid invoice', async () => {
    await expect(page.getByRole('button', { name: 'Feed 2' })).toBeVisible();
    await expect(page.getByText('Pay Personal Invoice')).toBeVisible();
  });

  await test.step('a swipe shows the next card', async () => {
    const visit = page.getByText('Visit in progress');
    await expect(visit).toBeAttached();
    // The card is in the document before the swipe but outside the visible area, so its presence
    // alone would prove nothing.
    await expect(visit).not.toBeInViewport();
    // The negative x drags to the left, which brings in the card to the right.
    await drag(page, { x: 300, y: 120 }, { x: -250 });
    await expect(visit).toBeInViewport({ ratio: 1 });
  });

  await test.step("the member unlocks doors, including one that requires the phone's location", async () => {
    await page.getByRole('button', { name: 'Access' }).tap();
    // The name matches as a substring, so "Main Entrance" also finds the button once it is called
    // "Unlocked Main Entrance". The checks below therefore search for the longer name.
    const findDoor = (name: string) => page.getByRole('button', { name });
    await findDoor('Main Entrance').tap();
    await findDoor('Garage').tap();
    await expect(findDoor('Unlocked Main Entrance')).toBeVisible();
    await expect(findDoor('Unlocked Garage')).toBeVisible();
    await expect(findDoor('Locked Down Roof Terrace')).toBeDisabled();
  });

  await test.step('an error explains that a door is locked down', async () => {
    expectedErrors.push(/status of 400 .*\/unlock/);
    // The doors are locked down after the page has loaded, so the button can still be tapped and
    // the refusal comes with the response.
    for (const lock of data.locks) lock.isLockedDown = true;
    await page.getByRole('button', { name: 'Third Floor' }).tap();
    await expect(page.getByText('The door is locked down. Ask the staff to let you in.')).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).tap();
  });

  await test.step('the home page shows new data when the member returns to it or to the app', async () => {
    const [invoice] = data.bills;
    // Changes the invoice in place, so the next request returns the new title while the open page
    // still has the old one.
    const rename = (title: string) => Object.assign(invoice ?? {}, { title });
    rename('Invoice after the page');
    await page.getByRole('link', { name: 'Locations, back' }).tap();
    await expect(page.getByText('Invoice after the page')).toBeVisible();

    rename('Invoice after a call');
    // Hiding and then showing the page imitates leaving the app and coming back. The new title
    // must appear without a reload.
    for (const state of ['hidden', 'visible'] as const) await setVisibility(page, state);
    await expect(page.getByText('Invoice after a call')).toBeVisible();
  });

  await test.step('the home page opens without a connection', async () => {
    await connection.lose();
    // The latest title must be in storage before the reload, because the page can't request
    // anything once it is offline.
    await expectStored(page, 'Invoice after a call');
    await page.goto('/');
    await expect(page.getByText('Harbor Pier', { exact: true })).toBeVisible();
    await expect(page.getByText('Pay Personal Invoice')).toBeVisible();
  });
});

test('a new user requests to join a location, edits the request and deletes it', { tag: '@slow' }, async ({
  page,
  data,
  signIn,
}) => {
  await signIn('clara@example.com');
  await page.goto('/');

  await page.getByRole('button', { name: 'Request to join' }).tap();
  await page.getByLabel('Self-introduction').fill('I paint small boats.');
  // The exact match keeps "Request to join" from matching as well.
  await page.getByRole('button', { name: 'Request', exact: true }).tap();
  await expect(page.getByText('Your request is in review.')).toBeVisible();

  await page.getByRole('button', { name: 'Update Request' }).tap();
  await page.getByLabel('First Name').fill('Klara');
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByText('Request updated.')).toBeVisible();
  // The comment from the first form is still there after an edit that changed just the first name.
  expect(data.membershipRequests.at(-1)).toMatchObject({ userRef: 'user-clara', comment: 'I paint small boats.' });

  await page.getByRole('button', { name: 'Update Request' }).tap();
  await expect(page.getByLabel('First Name')).toHaveValue('Klara');
  await page.getByRole('button', { name: 'Delete' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  // The button to join returns once the request is deleted, so the user could start again.
  await expect(page.getByRole('button', { name: 'Request to join' })).toBeVisible();
});

test('a member opens a ticket from the home page, and their tickets, orders and applications without a connection', {
  tag: '@plain',
}, async ({ page, signIn, connection }) => {
  await signIn('ben@example.com');
  // Each entry names a page, the row to open on it, and the label that the opened page gives to
  // the person.
  for (const [path, name, person] of [
    ['/', /Talk: What a Price Says/, 'Attendee'],
    ['/suite/account/event_passes', /Open Studio Night/, 'Attendee'],
    ['/suite/account/orders', /Coffee for a Month/, 'Buyer'],
    ['/suite/account/benefit_applications', /Sailing Lessons/, 'Applicant'],
  ] as const) {
    await page.goto(path);
    const row = page.getByRole('button', { name }).first();
    await expect(row).toBeVisible();
    // The home page opens the ticket by its id, which may need a request.
    if (path !== '/') await connection.lose();
    await row.tap();
    await expect(page.getByText(person, { exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Ben Carter' })).toBeVisible();
    // The next round loads another page and needs the connection again.
    await connection.restore();
  }
});

test('a visit on the home page only opens while it exists, and with a connection', { tag: '@plain' }, async ({
  page,
  data,
  signIn,
  connection,
  expectedErrors,
}) => {
  // The last part opens a visit that has been removed, which the server answers with 404.
  expectedErrors.push(/status of 404 .*\/visits/);
  await signIn('ben@example.com');
  await page.goto('/');
  // Servers may omit the host. The card then shows the code instead of the visitor's name.
  const open = () => page.getByText(/Maria|K7M2QX/).tap();
  // Waits until the link is gone, so that the next `open` can't find the text in the page that is
  // still closing.
  const close = async () => {
    const button = page.getByRole('link', { name: 'Go Back', exact: true });
    await button.tap();
    // The closing page also contains the text of the card.
    await expect(button).toHaveCount(0);
  };
  await open();
  await expect(page.getByText(/^The code was sent to maria@example.org/)).toBeVisible();
  await close();

  await connection.lose();
  await open();
  // The card is visible offline, but opening it reports the missing connection instead of showing
  // a visit that may be outdated.
  await expect(page.getByText('Something went wrong. Check internet connection.')).toBeVisible();
  await close();

  // The card is still visible, because the home page couldn't refetch.
  data.visits = data.visits.filter(({ code }) => code !== 'K7M2QX');
  // Must come before the connection is restored. Otherwise the home page could refetch its cards
  // and remove the one to be tapped.
  await page.route('**/api/widgets/**', (route) => route.abort('internetdisconnected'));
  await connection.restore();
  await open();
  await expect(page.getByText("We couldn't find the page you were looking for.")).toBeVisible();
  // The error has to replace the details of the visit, not appear together with them.
  await expect(page.getByText('Registration')).toBeHidden();
});
