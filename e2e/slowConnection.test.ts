import { expect, tapButton, tapMenuItem, test } from './journey';

test.use({ isSlow: true });

const location = '/suite/organizations/harbor-pier';

for (const [name, list, openButton] of [
  ['post', `${location}/feed`, /^Comment/],
  ['ticket', `${location}/support`, /#6 Internet/],
] as const)
  test(`sends each comment on a ${name} once when the user starts the next one, leaves and returns`, {
    tag: '@plain',
  }, async ({ page, signIn }) => {
    const field = page.getByLabel(/^Add a comment/);
    const getComments = (text: string) => page.getByText(text).filter({ visible: true });
    const open = () => page.getByRole('button', { name: openButton }).first().tap();
    await signIn('ben@example.com');
    await page.goto(list);
    await open();
    await field.fill('Who has the key?');
    await tapButton(page, 'Send');
    await expect(field).toHaveValue('');
    await field.fill('Found it.');
    await page.goBack();
    await open();
    await expect(field).toHaveValue('Found it.');
    await expect(getComments('Who has the key?')).toHaveCount(1);
    await tapButton(page, 'Send');
    await expect(field).toHaveValue('');
    await expect(getComments('Found it.')).toHaveCount(1);
    await expect(getComments('Who has the key?')).toHaveCount(1);
  });

test('shows records that arrive after a list or search was opened', async ({ page, data, signIn }) => {
  const findMember = (userId: string) =>
    data.memberships.find(({ organizationRef, userRef }) => organizationRef === 'harbor-pier' && userRef === userId)!;
  findMember('user-ben').roleType = findMember('user-anna').roleType;
  await signIn('anna@example.com');
  await page.goto(`${location}/support/ticket-6`);
  await tapButton(page, /^Assignee/);
  await expect(page.getByRole('radio', { name: 'Ben Carter' })).toBeVisible();

  await page.goto(`${location}/community/companies/brightside`);
  await tapButton(page, /^Team/);
  await tapButton(page, 'Select');
  await expect(page.getByRole('checkbox', { name: 'Wheelhouse' })).toBeVisible();

  await page.goto(`${location}/community`);
  await tapButton(page, 'Search');
  await page.getByRole('textbox', { name: 'Search' }).fill('tidewater');
  await expect(
    page
      .getByText(/^Tidewater|Nothing found\./)
      .filter({ visible: true })
      .first(),
  ).toHaveText(/Tidewater/);
});

test('shows a booking as canceled when the user has returned to the list in the meantime', async ({ page, signIn }) => {
  await signIn('ben@example.com');
  await page.goto('/suite/account/room_bookings');
  await tapButton(page, /Client call/);
  await tapMenuItem(page, 'Cancel');
  const cancellation = page.waitForRequest((request) => request.method() === 'DELETE');
  await tapButton(page, 'OK');
  await cancellation;
  await page.goBack();
  await expect(page.getByRole('button', { name: /Client call.*Canceled/ })).toBeVisible();
});

test("doesn't move the buttons of the home page after a member has added the first card or removed the last one", async ({
  page,
  data,
  signIn,
}) => {
  // Only the invoice has a card, so each change removes the last card or adds the first one.
  Object.assign(data, { deskBookings: [], eventUsers: [], roomBookings: [], visits: [] });
  const box = page.getByRole('button', { name: 'Events' }).first();
  const expectSteadyBox = async () => {
    await expect(box).toBeInViewport();
    const position = await box.boundingBox();
    // The slowest response takes 3 seconds.
    await page.waitForTimeout(3500);
    expect(await box.boundingBox()).toEqual(position);
  };
  const goHome = () => page.getByRole('link', { name: 'Locations, back' }).last().tap();
  await signIn('ben@example.com');
  await page.goto('/');
  await expectSteadyBox();

  await tapButton(page, /^Pay Personal Invoice/);
  await tapButton(page, /^Pay €/);
  await expect(page.getByText('Paid', { exact: true })).toBeVisible();
  await goHome();
  await expectSteadyBox();
  await expect(page.getByRole('button', { name: /^Pay Personal Invoice/ })).toHaveCount(0);

  await box.tap();
  await page.getByText('Open Doors').tap();
  await tapButton(page, 'Join');
  await tapButton(page, 'Join for free');
  await tapButton(page, 'Done');
  await page.getByRole('link', { name: 'Events, back' }).last().tap();
  await goHome();
  await expectSteadyBox();

  await tapButton(page, /^Open Doors/);
  await tapButton(page, 'Cancel Ticket');
  await tapButton(page, 'OK');
  await expect(page.getByText('Cancel Ticket')).toHaveCount(0);
  await expectSteadyBox();
  await expect(page.getByRole('button', { name: /^Open Doors/ })).toHaveCount(0);

  await page.getByRole('button', { name: 'Visitors' }).first().tap();
  await tapButton(page, 'Register Visit');
  await page.getByLabel('First Name').fill('Lena');
  await page.getByLabel('Email').fill('lena@example.org');
  await tapButton(page, 'Register');
  await page.getByText(/^The code was sent to/).waitFor();
  await page.getByRole('link', { name: 'Visitors, back' }).last().tap();
  await goHome();
  await expectSteadyBox();
});
