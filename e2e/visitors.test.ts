/*
 * Follows visits from registration to check-out, and tests how the list of visitors behaves when
 * users leave it and return. The first test runs two devices side by side: the page of the host
 * and a tablet at the reception, which share the records in `data`. Its steps depend on their
 * order, since the code from the email is used for the check-in and later for the check-out. The
 * other tests prepare `data.visits` themselves and check that the list keeps its position and
 * shows new entries.
 */
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import { VISIBILITY_TYPE_ADMINS, VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import { expect, tapButton, test } from './journey';

test('a visitor checks in with the code from the email, and the host is notified', async ({
  page,
  openDevice,
  data,
  signIn,
  connection,
}) => {
  await signIn('ben@example.com');
  // The browser app doesn't register for push notifications, so set a device token.
  for (const session of data.sessions) session.deviceToken = 'phone of Ben';
  await page.goto('/suite/organizations/harbor-pier/visitors');
  await tapButton(page, 'Register Visit');
  await page.getByLabel('First Name').fill('Nora');
  await page.getByLabel('Email').fill('nora@example.org');
  await tapButton(page, 'Register');
  await expect(page.getByText('Visit registered.')).toBeVisible();
  await expect(page.getByText(/sent to nora@example.org/)).toBeVisible();
  const code = data.mails.find(({ to }) => to === 'nora@example.org')?.code ?? '';

  const reception = await openDevice({ viewport: { width: 800, height: 1280 } });
  // The fake clock has to be in place before the tablet opens the app, so that the timers of the
  // display can be moved forward in the last step.
  await reception.clock.install();
  // Taps only the first field; the focus has to move on by itself while the text is typed.
  const typeCode = async (text: string) => {
    await reception.getByLabel('Character 1 of 6').tap();
    await reception.keyboard.type(text);
  };
  // Only administrators can receive visitors while the display starts.
  const [location] = data.organizations;
  Object.assign(location ?? {}, { visitorsVisibilityType: VISIBILITY_TYPE_ADMINS });
  // The path travels as a value in the query, so its slashes are encoded as %2F.
  const path = encodeURIComponent('/suite/organizations/harbor-pier/visitors');
  await reception.goto(`/welcome/anna?path=${path}`);
  await tapButton(reception, 'More');
  await reception.getByRole('menuitem', { name: 'Visitor Display' }).tap();

  await test.step('the visitor checks in after a typo and a lost connection', async () => {
    await tapButton(reception, 'Check In');
    await tapButton(reception, 'Yes');
    // Replaces the last character to simulate a typo: "ABC12D" would become "ABC120".
    await typeCode(`${code.slice(0, 5)}0`);
    await expect(reception.getByText('The code is not valid or expired.')).toBeVisible();

    // Only the tablet goes offline; the page of the host keeps its connection.
    await connection.lose(reception);
    // Types just the sixth character, because the first five are still in place and the focus is
    // on the last field. The lower case shows that the code is accepted in either case.
    await reception.keyboard.type(code.slice(5).toLowerCase());
    await expect(reception.getByRole('button', { name: 'Retry' })).toBeVisible();
    // The message about the typo must not stay next to the connection error, which says nothing
    // about the code.
    await expect(reception.getByText('The code is not valid or expired.')).toHaveCount(0);
    await connection.restore(reception);
    await tapButton(reception, 'Retry');
    await expect(reception.getByText('Your check-in is complete, Nora')).toBeVisible();
    expect(data.pushes[0]).toMatchObject({ deviceToken: 'phone of Ben', payload: { type: 'VISIT_CHECK_IN_PUSH' } });
    await tapButton(reception, 'Done');
  });

  await test.step('the visitor checks out', async () => {
    await tapButton(reception, 'Check Out');
    // The code is valid, but the user of the tablet is no longer an administrator.
    const anna = data.memberships.find(({ userRef }) => userRef === 'user-anna');
    // The role changes after the check-out has been opened, so the refusal comes only when the
    // code is submitted.
    Object.assign(anna ?? {}, { roleType: MEMBER_ROLE_TYPE });
    await typeCode(code);
    await expect(reception.getByText('No permission to complete the action.')).toBeVisible();
    await tapButton(reception, 'OK');
    // A missing permission must not be reported as a wrong code, or the visitor would search for a
    // typo.
    await expect(reception.getByText('The code is not valid or expired.')).toHaveCount(0);
    Object.assign(anna ?? {}, { roleType: ADMIN_ROLE_TYPE });
    // Emptying the last field and filling it again submits the code once more, without typing the
    // other five characters.
    await reception.getByLabel('Character 6 of 6').fill('');
    await reception.keyboard.type(code.slice(5));
    await expect(reception.getByText("You're good to go, Nora")).toBeVisible();
    await tapButton(reception, 'Done');
  });

  await test.step('a visitor without a code sends a request to a new host, who approves it', async () => {
    // The display has been running since only administrators could be hosts. Ben now has to be
    // offered without a restart.
    Object.assign(location ?? {}, { visitorsVisibilityType: VISIBILITY_TYPE_MEMBERS });
    await tapButton(reception, 'Check In');
    await tapButton(reception, 'No');
    await reception.getByLabel('First Name').fill('Ole');
    await reception.getByLabel('Email').fill('ole@example.org');
    // The first request has no host and must be refused with a message, while the typed name and
    // email stay in the form.
    await tapButton(reception, 'Request');
    await expect(reception.getByText('Select a Host.')).toBeVisible();
    await reception.getByRole('button', { name: /^Host/ }).tap();
    await reception.getByLabel('Search').fill('carter');
    await reception.getByRole('radio', { name: 'Ben Carter' }).tap();
    await tapButton(reception, 'Request');
    await expect(reception.getByText('Request sent, Ole')).toBeVisible();

    // The host is still signed in on the first page, so he can approve the request from there.
    await page.goto('/suite/organizations/harbor-pier/visitors?tab=requests');
    await page.getByRole('button', { name: /Ole/ }).tap();
    await tapButton(page, 'Approve');
    await expect(page.getByText(/sent to ole@example.org/)).toBeVisible();
  });

  await test.step('the display is blocked when its user is no longer an administrator or the session has ended', async () => {
    await tapButton(reception, 'Done');
    await expect(reception.getByRole('button', { name: 'Check In', exact: true })).toBeVisible();
    const anna = data.memberships.find(({ userRef }) => userRef === 'user-anna');
    Object.assign(anna ?? {}, { type: 'nonmember' });
    // Moves the fake clock of the tablet forward by one minute, so that the display checks its
    // access again without the test having to wait.
    await reception.clock.fastForward(60_000);
    await expect(reception.getByText('No Access to Visitor Display')).toBeVisible();
    Object.assign(anna ?? {}, { type: 'member' });
    // The display has to recover by itself after the next check, without anyone touching the
    // tablet.
    await reception.clock.fastForward(60_000);
    await expect(reception.getByRole('button', { name: 'Check In', exact: true })).toBeVisible();
    // Ends the session while the membership is intact, which is a separate reason to block the
    // display.
    data.sessions = data.sessions.filter(({ userRef }) => userRef !== 'user-anna');
    await reception.clock.fastForward(60_000);
    await expect(reception.getByText('No Access to Visitor Display')).toBeVisible();
    await expect(reception.getByRole('button', { name: 'Check In', exact: true })).toHaveCount(0);
  });
});

test('an administrator returns to the list of visitors, which shows those added in the meantime', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/visitors/all');
  const [visit] = data.visits;
  await page
    .getByRole('button', { name: /^Tom Adler/ })
    .first()
    .tap();
  await expect(page.getByText('tom@example.org')).toBeVisible();
  // Copies an existing visit to get a complete record, and adds it while the list is covered by
  // the details. The list has to load again on return to show it.
  data.visits.push({ ...visit!, id: 'new', visitorName: 'Lale', visitorSurname: 'Demir' });
  await page.goBack();
  await expect(page.getByRole('button', { name: /^Lale Demir/ })).toBeVisible();
});

test('an administrator scrolls faster than the list of visitors loads, and returns to the same position later', async ({
  page,
  data,
  signIn,
}) => {
  const [visit] = data.visits;
  // Each visit is one hour older than the one before, so the index matches the position in a list
  // with the newest first: number 24 lies one day back.
  data.visits = Array.from({ length: 300 }, (_, index) => ({
    ...visit!,
    id: `visit-${index}`,
    visitorName: `No. ${index}`,
    date: new Date(Date.now() - index * 3_600_000).toISOString(),
  }));
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/visitors/all');
  // The space after the number keeps "No. 9" from also matching "No. 95".
  const getRow = (index: number) => page.getByRole('button', { name: new RegExp(`^No\\. ${index} `) });
  // Climbs from the row to the closest element that scrolls and has more content than fits. The
  // handle stays on this element while rows are added.
  const list = await getRow(0).evaluateHandle((row: HTMLElement) => {
    let element = row;
    while (element.scrollHeight === element.clientHeight || getComputedStyle(element).overflowY !== 'auto')
      element = element.parentElement!;
    return element;
  });
  const getLength = () => list.evaluate(({ scrollHeight }) => scrollHeight);
  // Scrolls far beyond the loaded rows, so the list stops at its current end. The greater height
  // then proves that the next rows have arrived.
  const flingToEnd = async () => {
    const length = await getLength();
    await page.mouse.wheel(0, 10_000);
    await expect.poll(getLength).toBeGreaterThan(length);
  };
  // Delay the next page of the list until the current rows have rendered.
  await page.route('**/visits/v1.0/all**', async (route) => {
    // The route is added after the first rows have appeared, so only the later ones are delayed.
    await page.waitForTimeout(300);
    await route.continue();
  });
  // The wheel acts on whatever is under the mouse, so the pointer has to be over the list first.
  await getRow(0).hover();
  // These are the last rows of each block of 25. After row 24 is reached, rows 25 to 49 are added
  // below it, and the list must not jump away from row 24.
  for (const last of [24, 49, 74, 99]) {
    await flingToEnd();
    await expect(getRow(last)).toBeInViewport();
  }
  // Leaves time for an unwanted jump or further loading to show before the position is checked
  // again.
  await page.waitForTimeout(1000);
  await expect(getRow(99)).toBeInViewport();

  // The first tap has to load the code of the visitor's page. After the second tap, the page covers the list while the
  // list is still scrolling.
  for (const index of [95, 93]) {
    // A normal tap would wait until the row stands still. Scrolling and clicking inside the page,
    // with two frames in between, opens the visit while the list is still busy with the new
    // position.
    await getRow(index).evaluate(async (row: HTMLElement) => {
      row.scrollIntoView();
      await new Promise(requestAnimationFrame);
      await new Promise(requestAnimationFrame);
      row.click();
    });
    // The covered row contains the same text, so `last()` picks the one on the visitor's page.
    await expect(page.getByText(`No. ${index}`).last()).toBeVisible();
    await expect(getRow(index)).toBeHidden();
    await page.goBack();
    await expect(getRow(index)).toBeInViewport();
  }
});
