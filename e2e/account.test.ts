import { choosePhoto, dropResponse, expect, tapButton, test } from './journey';

const newEmail = 'benjamin@example.com';

test('a member edits their account, and finally deletes it', async ({ page, data, expectedErrors, signIn }) => {
  await signIn('ben@example.com');
  const findUser = () => data.accounts.find(({ userRef }) => userRef === 'user-ben')?.user;
  await page.goto('/suite/account');

  await test.step('Tab focuses the first button of the visible page', async () => {
    await expect(page.getByText('Ben Carter')).toBeVisible();
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name: 'More' })).toBeFocused();
  });

  await test.step('closing a page returns the focus to the row that opened it', async () => {
    const row = page.getByRole('button', { name: 'Room Bookings' });
    await row.press('Enter');
    await expect(row).toBeHidden();
    await page.goBack();
    await expect(row).toBeFocused();
  });

  await test.step('a new name and photo are shown after saving', async () => {
    const photoKey = findUser()?.photoKey;
    await tapButton(page, 'Name, Phone Number, About');
    await choosePhoto(page);
    await page.getByLabel('First Name').fill('Benjamin');
    await tapButton(page, 'Save');
    await expect(page.getByText('Benjamin Carter')).toBeVisible();
    expect(findUser()?.photoKey).not.toBe(photoKey);
  });

  await test.step('the form keeps both versions of a text that was also changed on a different device', async () => {
    await tapButton(page, 'Name, Phone Number, About');
    await page.getByLabel('About').fill('Often in Hamburg.');
    Object.assign(findUser() ?? {}, { about: 'Now in Paris.' });
    await tapButton(page, 'Save');
    await tapButton(page, 'OK');
    await expect(page.getByLabel('About')).toHaveValue('Now in Paris.\nOften in Hamburg.');
    await tapButton(page, 'Save');
    await expect.poll(() => findUser()?.about).toBe('Now in Paris.\nOften in Hamburg.');
  });

  await test.step('the list of room bookings loads more pages while scrolling, down to the first booking', async () => {
    const bookings = data.roomBookings.filter(({ userRefOwner }) => userRefOwner === 'user-ben');
    const [first] = bookings.sort((left, right) => left.dateStart.localeCompare(right.dateStart));
    if (first) first.title = 'Where it began';
    await tapButton(page, 'Room Bookings');
    // When the user returns from a booking, the list shows its current title.
    await page.getByRole('button', { name: /^Quiet hour/ }).tap();
    await expect(page.getByRole('heading', { name: 'Room Bookings' })).toBeHidden();
    for (const booking of bookings) if (booking.title === 'Quiet hour') booking.title = 'Loud hour';
    await page.goBack();
    await expect(page.getByRole('button', { name: /^Loud hour/ })).toBeVisible();

    const scroll = async (distance: number) => {
      await page.mouse.move(200, 400);
      await page.mouse.wheel(0, distance);
    };

    // If the next page fails to load, the list only retries when the user scrolls to the end again.
    expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
    let failures = 0;
    await page.route(/room_bookings.*after=/, async (route) => {
      failures += 1;
      await page.waitForTimeout(200);
      await route.abort('internetdisconnected');
    });
    await expect
      .poll(async () => {
        // The list can't scroll before it has rendered.
        if (failures === 0) await scroll(5000);
        return failures;
      })
      .toBe(1);
    await page.waitForTimeout(1000);
    expect(failures).toBe(1);
    await page.unroute(/room_bookings.*after=/);
    await scroll(-500);

    await expect(async () => {
      await scroll(5000);
      await expect(page.getByText('Where it began')).toBeInViewport({ timeout: 500 });
    }).toPass();
    await page.goBack();
  });

  await test.step('saving a visibility setting keeps another one that was changed on a different device', async () => {
    await tapButton(page, 'Privacy and Security');
    // Otherwise, saving could use a response that is still in flight, from before the other change.
    await page.reload();
    await page.waitForLoadState('networkidle');
    await tapButton(page, 'Privacy');
    await page.getByLabel('Email Visibility').selectOption({ label: 'Administrators' });
    Object.assign(findUser() ?? {}, { bookingTitleVisibilityType: 'company' });
    await tapButton(page, 'Save');
    await expect.poll(findUser).toMatchObject({ emailVisibilityType: 'admins', bookingTitleVisibilityType: 'company' });
  });

  await test.step('the member changes the email address with a code sent to the new one', async () => {
    expectedErrors.push(/status of 400 .*\/email\/code/);
    await tapButton(page, /^Email/);
    await page.getByLabel('Email').fill('anna@example.com');
    await tapButton(page, 'Done');
    await expect(page.getByText('The email is incorrect or connected to another account.')).toBeVisible();
    await page.getByLabel('Email').fill(`${newEmail}x`);
    await tapButton(page, 'Done');
    await expect(page.getByText(`We've sent the code to ${newEmail}x.`)).toBeVisible();
    await page.getByText('Wrong email?').tap();
    await expect(page.getByLabel('Email')).toHaveValue(`${newEmail}x`);
    await page.getByLabel('Email').fill(newEmail);
    await tapButton(page, 'Done');

    // The response is lost after the server has accepted the code, which can only be used once.
    expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
    await page.route('**/email/verify', dropResponse, { times: 1 });
    const codeField = page.getByLabel('Confirmation Code');
    await codeField.waitFor();
    await codeField.fill(data.mails.find(({ to }) => to === newEmail)?.code ?? '');
    await expect(page.getByRole('button', { name: newEmail })).toBeVisible();
  });

  await test.step('the member signs out of all other sessions, and stays signed in', async () => {
    data.sessions.push({ id: 'elsewhere', userRef: 'user-ben', device: {} });
    await tapButton(page, 'Log Out');
    await tapButton(page, 'OK');
    await expect(page.getByText('You have been signed out of all other sessions.')).toBeVisible();
    expect(data.sessions.filter(({ userRef }) => userRef === 'user-ben')).toHaveLength(1);
  });

  await test.step('the member deletes the account with all personal data', async () => {
    expectedErrors.push(/status of 401/);
    await tapButton(page, 'Delete');
    await tapButton(page, 'OK');
    await expect(page.getByRole('heading', { name: 'Log In Required' })).toBeVisible();
    expect(findUser()?.name).toBeFalsy();
  });
});
