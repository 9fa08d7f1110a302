/*
 * Checks how forms treat invalid input, slow saving and being closed early. Each test starts
 * signed in as an administrator, and the tests about saving hold back a request, act while it is
 * pending, and then release it. The hold must be set up before the tap on Save, or the request
 * would slip through.
 */
import { choosePhoto, expect, holdRequests, tapButton, test } from './journey';

// A test can sign in again as someone else, as the last one does.
test.beforeEach(({ signIn }) => signIn('anna@example.com'));

test('errors of invalid fields appear without moving the button that is being tapped', async ({ page }) => {
  await test.step('submitting an empty form shows an error for each required field, and focuses the first one', async () => {
    await page.goto('/suite/organizations/harbor-pier/visitors');
    await tapButton(page, 'Register Visit');
    await expect(page.getByLabel('First Name')).toBeFocused();
    await tapButton(page, 'Register');
    await expect(page.getByText('Type a First Name.')).toBeVisible();
    await expect(page.getByText('Type a valid Email.')).toBeVisible();
    // Focus has returned from the tapped button to the first invalid field.
    await expect(page.getByLabel('First Name')).toBeFocused();
    await expect(page.getByRole('button', { name: 'Register', exact: true })).toBeDisabled();
  });

  await test.step("the button below an invalid field doesn't move before it is tapped", async () => {
    await page.goto('/suite/organizations/harbor-pier/community/companies/tidewater');
    await tapButton(page, 'Create');
    // Emptying the price leaves an invalid field behind. If its error pushed the content down when
    // the field loses focus, the tap could miss the button and "New Add-on" wouldn't open.
    await page.getByLabel('Price, €').fill('');
    await tapButton(page, 'Create Add-on');
    await expect(page.getByText('New Add-on')).toBeVisible();
    await tapButton(page, 'Done');
    await expect(page.getByText('Type a Name.')).toBeVisible();
    await expect(page.getByLabel('Name').last()).toBeFocused();
  });
});

test("an administrator can't edit a form while its photo uploads, and it is saved even if it was closed", async ({
  page,
  data,
}) => {
  // Looks the user up at each call, so the checks read the current record even if saving replaces
  // the object.
  const findUser = () => data.accounts.find(({ userRef }) => userRef === 'user-anna')?.user;
  const formerPhoto = findUser()?.photoUrl;
  const finishUpload = await holdRequests(page, '**/storage');

  await page.goto('/suite/account');
  await page.getByRole('button', { name: 'Name, Phone Number, About' }).tap();
  await choosePhoto(page);
  const name = page.getByLabel('First Name');
  await name.fill('Anne');
  await tapButton(page, 'Save');
  await expect(page.getByRole('button', { name: 'Save', exact: true })).toHaveAttribute('aria-busy', 'true');
  // `force` skips Playwright's checks that the field can be used, which would otherwise hold up
  // the tap. The typed "x" must then have no effect.
  await name.tap({ force: true });
  await page.keyboard.type('x');
  await expect(name).toHaveValue('Anne');
  await page.getByRole('link', { name: 'Go Back' }).tap();
  await expect(name).toBeHidden();
  await page.getByRole('button', { name: 'Name, Phone Number, About' }).tap();
  // The reopened form shows progress instead of its fields, since the save that began before
  // closing is still running.
  await expect(page.getByRole('progressbar')).toBeVisible();
  // While the upload is held, the new name isn't stored either.
  expect(findUser()?.name).toBe('Anna');

  finishUpload();
  await expect(name).toHaveValue('Anne');
  await expect.poll(() => findUser()?.name).toBe('Anne');
  // Checked without polling, because the photo has to be stored by the time the name is.
  expect(findUser()?.photoUrl).not.toBe(formerPhoto);
});

test('an administrator edits opening hours again before the first change is saved, and both changes are kept', async ({
  page,
}) => {
  let respond = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    respond = resolve;
  });
  await page.goto('/suite/organizations/harbor-pier/settings/general');
  const openHours = () => tapButton(page, /^Default/);
  await openHours();
  await page.getByLabel('Until').selectOption({ label: '9:00 PM' });
  // Only the PATCH request waits for `respond()`. Other requests to the same address go on at
  // once, so the page can still load its data.
  await page.route('**/organizations/v1.3/harbor-pier', async (route) => {
    if (route.request().method() === 'PATCH') await isAnswered;
    await route.continue();
  });
  await tapButton(page, 'Save');
  await page.getByRole('link', { name: 'Go Back' }).tap();
  await openHours();
  // Reopening during the first save shows progress, so the second edit can't start from the old
  // hours.
  await expect(page.getByRole('progressbar')).toBeVisible();

  respond();
  await page.getByLabel('From').selectOption({ label: '7:00 AM' });
  await tapButton(page, 'Save');
  // The opening time comes from the second edit and the closing time from the first. A second save
  // based on old data would have lost 9:00 PM.
  await expect(page.getByText('7:00 AM – 9:00 PM')).toBeVisible();
});

test('a company manager who leaves a page with an invalid email sees an error', async ({ page, signIn }) => {
  await signIn('daniel@example.com');
  const membership = '/suite/organizations/harbor-pier/membership';
  await page.goto(membership);
  await page
    .getByRole('button', { name: /^Settings/ })
    .last()
    .tap();
  // The address has no domain after the @, which makes it invalid.
  await page.getByLabel('Email').fill('accounts@');
  await page.getByRole('link', { name: /back$/i }).last().tap();
  await expect(page.getByRole('dialog').getByText('Type a valid Email.')).toBeVisible();
  // The form was left although its email is invalid, and the error appears in a dialog on the
  // membership page. Going back must then close just that dialog.
  await expect(page).toHaveURL(membership);

  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(membership);
});
