import { expect, test } from './journey';

const LOCATION = '/suite/organizations/harbor-pier';

test.describe('on a Wednesday', () => {
  test.use({ startTime: '2027-05-19T12:00:00+02:00' });

  test('an administrator changes the opening hours, which apply in all calendars and on the information page', async ({
    page,
    data,
    signIn,
  }) => {
    await signIn('anna@example.com');
    await page.goto(`${LOCATION}/settings/general`);
    await page.getByRole('button', { name: 'Default' }).tap();
    await page.getByLabel('Until').selectOption({ label: '6:00 PM' });
    await page.getByRole('checkbox', { name: 'Wednesday' }).tap();
    await page.getByRole('button', { name: 'Select', exact: true }).tap();
    await page.getByRole('checkbox', { name: 'January 2', exact: true }).tap();
    await page.getByRole('button', { name: 'Done' }).tap();
    await page.getByRole('button', { name: 'Save' }).tap();
    await expect(page.getByText('Sun, Mon, Tue, Thu, Fri, and Sat')).toBeVisible();

    await page.getByRole('button', { name: 'Enable Public Schedule' }).tap();
    await page.getByLabel('Until').selectOption({ label: '4:00 PM' });
    await page.getByRole('button', { name: 'Save' }).tap();
    await expect(page.getByRole('button', { name: 'Public 6:00 AM – 4:00 PM' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Default 6:00 AM – 6:00 PM' })).toBeVisible();
    expect(data.organizations[0]).toMatchObject({
      roomBookingUntilTime: '18:0:00',
      roomBookingPublicUntilTime: '16:0:00',
    });

    // Another administrator disables the public schedule while this one edits its hours.
    const [organization = {}] = data.organizations;
    await page.getByRole('button', { name: 'Public 6:00 AM – 4:00 PM' }).tap();
    Object.assign(organization, { roomBookingPublicScheduleEnabled: false });
    await page.getByLabel('Until').selectOption({ label: '3:00 PM' });
    await page.getByRole('button', { name: 'Save' }).tap();
    await expect(page.getByRole('button', { name: 'Enable Public Schedule' })).toBeVisible();
    expect(organization).toMatchObject({
      roomBookingPublicScheduleEnabled: false,
      roomBookingPublicUntilTime: '15:0:00',
    });
    Object.assign(organization, { roomBookingPublicScheduleEnabled: true });

    await page.goto(`${LOCATION}/rooms?date=2027-05-19`);
    // The column of a room without free slots is a disabled button instead of a slider.
    await expect(page.getByRole('button', { name: 'Compass', exact: true }).last()).toBeDisabled();
    await page.goto(`${LOCATION}/rooms?date=2027-05-20`);
    await expect(page.getByRole('slider', { name: 'Compass' })).toBeEnabled();

    await page.goto(`${LOCATION}/information`);
    await page.getByRole('button', { name: 'Schedule 6:00 AM – 6:00 PM Closed' }).tap();
    // Both for members and for nonmembers.
    await expect(page.getByText('Closed on January 2.')).toHaveCount(2);
  });
});

test('an administrator changes the time zone of a location, and all bookings keep their local time', async ({
  page,
  signIn,
}) => {
  const meeting = page.getByText('2:00 PM – 4:00 PM');
  await signIn('anna@example.com');
  await page.goto('/');
  await expect(meeting).toHaveCount(1);

  await page.getByRole('button', { name: 'Settings' }).first().tap();
  await page.getByRole('button', { name: 'General' }).tap();
  await page.getByRole('button', { name: /^Timezone/ }).tap();
  await page.getByLabel('Search').fill('london');
  await page.getByText('Europe/London').tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await expect(page.getByRole('button', { name: /^Timezone .* Europe\/London/ })).toBeVisible();
  await page.getByRole('link', { name: 'Settings, back' }).tap();
  await page.getByRole('link', { name: 'Locations, back' }).tap();
  await expect(page.getByText('2:00 PM – 4:00 PM GMT')).toHaveCount(1);

  await page.getByRole('button', { name: 'Rooms' }).first().tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  await expect(page.getByRole('button', { name: /^House meeting, .*2:00 PM – 4:00 PM/ })).toBeAttached();
});

test('an administrator writes a guide while its photos upload, and only users with access can read it', async ({
  page,
  context,
  data,
  signIn,
  expectedErrors,
}) => {
  await signIn('anna@example.com');
  await page.goto(`${LOCATION}/information`);
  await page.getByRole('button', { name: 'Create' }).tap();
  const create = page.getByRole('button', { name: 'Create' }).last();
  const description = page.getByLabel('Description');
  const findGuide = () => data.guides.find(({ title }) => title === 'The Dishwasher');

  await test.step('a failed upload cancels saving, and the other photo is kept', async () => {
    expectedErrors.push(/status of 500 .*\/storage/);
    const uploads: ((isFine: boolean) => Promise<void>)[] = [];
    await page.route('**/storage', (route) => {
      uploads.push((isFine) => (isFine ? route.continue() : route.fulfill({ status: 500 })));
    });
    await page.getByLabel('Title').fill('The Dishwasher');
    await description.fill('It stands here:');
    for (const count of [1, 2]) {
      const fileChooser = page.waitForEvent('filechooser');
      await page.getByRole('button', { name: 'Choose Photo' }).tap();
      const picture = { name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() };
      await (await fileChooser).setFiles(picture);
      await expect.poll(() => uploads.length).toBe(count);
    }
    await expect(description).toHaveValue(/^It stands here:!\[\]\(\S+\)!\[\]\(\S+\)$/);

    await create.tap();
    await expect(create).toBeDisabled();
    await uploads[0]?.(true);
    await uploads[1]?.(false);
    await page.getByRole('button', { name: 'OK' }).tap();
    expect(findGuide()).toBeUndefined();

    await page.getByRole('button', { name: 'Remove' }).tap();
    await expect(description).toHaveValue(/^It stands here:!\[\]\([^()]+\)$/);
    await description.fill(`${await description.inputValue()}\n\nEmpty it when it is done.`);
    await create.tap();
  });

  await test.step('the new guide opens with its photo', async () => {
    await expect(description).toBeHidden();
    await expect(page.getByText('Empty it when it is done.')).toBeVisible();
    await expect(page.getByText('It stands here:')).toBeVisible();
    expect(findGuide()?.media).toHaveLength(1);
    await page.locator(`img[src$="/files/${findGuide()?.media?.[0]?.key}"]`).waitFor();
  });

  const link = `${LOCATION}/information/guide/${findGuide()?.id}`;

  await test.step('a member reads the guide, and finds the Wi-Fi password', async () => {
    await context.clearCookies();
    await signIn('ben@example.com');
    await page.goto(link);
    await expect(page.getByText('Empty it when it is done.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'More' })).toHaveCount(0);
    await page.goto(`${LOCATION}/information`);
    await expect(page.getByText('high-tide-at-noon')).toBeVisible();
    await expect(page.getByText('Closing the Building')).toHaveCount(0);
  });

  await test.step('a guest sees only public guides', async () => {
    expectedErrors.push(/status of 401/);
    await context.clearCookies();
    await page.goto(link);
    await expect(page.getByRole('heading', { name: 'Log In Required' })).toBeVisible();
    await page.goto(`${LOCATION}/information`);
    await expect(page.getByText('Getting In')).toBeVisible();
    await expect(page.getByText('The Dishwasher')).toHaveCount(0);
    await expect(page.getByText('Wi-Fi')).toHaveCount(0);
  });
});

test('a member scrolls through a long guide, and its images load shortly before they are visible', async ({
  page,
  signIn,
}) => {
  const pictures = new Set<string>();
  page.on('request', (request) => {
    if (request.url().includes('/files/guide-4')) pictures.add(request.url());
  });
  await signIn('ben@example.com');
  await page.goto(`${LOCATION}/information/guide/guide-4`);
  await expect(page.getByText('1. The front desk')).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(pictures.size).toBeGreaterThan(0);
  expect(pictures.size).toBeLessThan(15);

  await page.mouse.move(195, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(page.getByText('30. The library')).toBeInViewport({ timeout: 200 });
  }).toPass();
  await expect.poll(() => pictures.size).toBe(30);
});
