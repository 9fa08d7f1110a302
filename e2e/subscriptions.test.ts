/*
 * Drives the forms with which an administrator manages the subscriptions and billing of companies
 * and members, then compares the pages with the records in `data`. Some tests also change a record
 * directly while its form is open, to prove that saving leaves untouched fields alone. The steps
 * within a test build on each other: a subscription has to be created before it can be changed or
 * cancelled, and the expected prices and credits carry over from one step to the next.
 */
import { expect, tapButton, test } from './journey';

test('an administrator gives a company a plan with two add-ons, changes the subscription, and cancels it', {
  tag: ['@plain', '@slow'],
}, async ({ page, data, signIn }) => {
  // Searches the list again on each call, so the checks also see a record that has replaced the
  // earlier object.
  const findCompany = () => data.companies.find(({ id }) => id === 'tidewater');
  // An add-on has the same labels as the plan and earlier add-ons. The fields of the newest one
  // come last on the page, hence `last()`.
  const addAddon = async (name: string, price: string) => {
    await tapButton(page, 'Create Add-on');
    await page.getByLabel('Name').last().fill(name);
    await page.getByLabel('Price, €').last().fill(price);
    await tapButton(page, 'Done');
  };
  // With this setting, the text for Events below names the members as payers, while the one for
  // Room Booking names the company managers. It has to be set before the page loads the company.
  Object.assign(findCompany() ?? {}, { billMembersEvent: true });
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/tidewater');

  await test.step('the administrator creates the subscription', async () => {
    await tapButton(page, /^Create$/);
    await page.getByLabel('Plan').selectOption({ label: 'Team' });
    await expect(page.getByLabel('Price, €')).toHaveValue('580');
    await addAddon('Parking', '80');
    await addAddon('Locker', '12,5');
    // The plan and both add-ons add up: 580 + 80 + 12.50 = 672.50. The price typed with a decimal
    // comma has to count as 12.50.
    await expect(page.getByText('The total price is €672.50')).toBeVisible();
    await page.getByLabel('End Renewal').selectOption({ label: 'On Date' });
    await tapButton(page, '2 cycles');

    await tapButton(page, 'Pay with Invoice');
    // The company manager lets members pay for event tickets with the company invoice, but for nothing else.
    await page.getByRole('switch', { name: 'Events' }).tap();
    await expect(page.getByText(/^Members will be able to pay by Company Invoice/)).toBeVisible();
    await page.getByRole('switch', { name: 'Room Booking' }).tap();
    await expect(page.getByText(/^Company managers will be able to pay by Company Invoice/)).toBeVisible();
    // The anchors keep the pattern from matching "Create Add-on" in the same form.
    await tapButton(page, /^Create$/);
    await expect(page.getByText(/Renews every month until/)).toBeVisible();
    expect(findCompany()).toMatchObject({ planTitle: 'Team', planWithAddonsPrice: 672.5, creditsBalance: 40 });
  });

  await test.step('the administrator changes the subscription', async () => {
    await tapButton(page, /^Team/);
    await page.getByLabel('Price, €').fill('500');
    // Another administrator changes a discount at the same time.
    Object.assign(findCompany() ?? {}, { planDiscountEvent: 10 });
    await expect(page.getByText('Changes will apply on the next renewal date.')).toBeVisible();
    await page.getByLabel('End Renewal').selectOption({ label: 'Never' });
    await tapButton(page, 'Save');
    await expect(page.getByText(/Renews forever every month/)).toBeVisible();
    // The add-ons keep their prices, so the new total is 500 + 80 + 12.50 = 592.50. The discount
    // of 10 was set after the form had opened and has to survive the save.
    expect(findCompany()).toMatchObject({ planWithAddonsPrice: 592.5, planDateEnd: null, planDiscountEvent: 10 });
  });

  await test.step('the administrator cancels the subscription', async () => {
    await tapButton(page, /^Team/);
    await tapButton(page, 'Cancel Subscription');
    await tapButton(page, 'OK');
    await expect(page.getByText('The subscription is canceled successfully.')).toBeVisible();
    await expect(page.getByText(/Renews forever/)).toBeHidden();
    // Cancelling removes the period and also takes back the 40 credits that came with the
    // subscription.
    expect(findCompany()).toMatchObject({ planPeriod: null, creditsBalance: 0 });
  });
});

test('an administrator compares plans without changing the subscription, then selects one and sees when it starts', async ({
  page,
  data,
  signIn,
}) => {
  const company = data.companies.find(({ id }) => id === 'brightside');
  const choose = async (plan: string, price: string) => {
    await page.getByLabel('Plan').selectOption({ label: plan });
    // Waits until the price has followed the plan, so that the next choice or the save doesn't
    // overtake the form.
    await expect(page.getByLabel('Price, €')).toHaveValue(price);
  };
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/brightside');

  await tapButton(page, /^Team/);
  await choose('Flex', '120');
  await choose('Team', '580');
  // The form is back at the plan it started with, so this save must neither schedule a change nor
  // replace the company's discounts.
  await tapButton(page, 'Save');
  await expect(page.getByLabel('Plan')).toBeHidden();
  expect(company).toMatchObject({ planTitle: 'Team', planDiscountRoomBooking: 25, planDiscountService: 10 });

  await tapButton(page, /^Team/);
  await choose('Flex', '120');
  // The hint appears twice after a change of plan. `toBeVisible` would fail here, because it
  // accepts just a single match.
  await expect(page.getByText('Changes will apply on the next renewal date.')).toHaveCount(2);
  await tapButton(page, 'Save');
  // Team stays in force until the renewal, and Flex is announced in parentheses. The pattern
  // leaves the start date open, because it depends on the day of the test.
  await expect(page.getByText(/^Team \(starting .*: Flex\)$/)).toBeVisible();
  await expect(page.getByText(/^€580.00.* \(starting .*: €120.00.*\)$/)).toBeVisible();
});

test('an administrator is warned which bookings a company loses with its office, and can cancel the change', async ({
  page,
  data,
  signIn,
}) => {
  const listHolders = () => data.desks.find(({ title }) => title === 'Wheelhouse')?.companies;
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/brightside');
  await tapButton(page, /^Team/);
  await page.getByRole('button', { name: 'Select', exact: true }).last().tap();
  // The company holds this office at first, so the tap clears the checkbox.
  await page.getByRole('checkbox', { name: 'Wheelhouse' }).tap();
  await tapButton(page, 'Done');
  await tapButton(page, 'Save');
  await expect(page.getByText('may lose their upcoming bookings in Wheelhouse.')).toBeVisible();
  await tapButton(page, 'Cancel');
  // Cancelling the warning must leave the office assigned. The form keeps the cleared selection,
  // which is why the next save needs no new choice.
  expect(listHolders()).toHaveLength(1);
  await tapButton(page, 'Save');
  await tapButton(page, 'OK');
  // Nothing on the page is awaited after the confirmation, so the record is polled until the
  // company is gone from it.
  await expect.poll(listHolders).toEqual([]);
});

test('an administrator edits the billing details of a member, and all other fields stay the same', async ({
  page,
  data,
  signIn,
}) => {
  // This object is kept for the whole test, so the checks below rely on the record being updated
  // in place.
  const member = data.memberships.find(({ userRef }) => userRef === 'user-felix');
  await signIn('anna@example.com');
  await page.goto(`/suite/organizations/harbor-pier/community/users/${member?.id}`);
  const edit = async () => {
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Edit' }).tap();
  };
  await edit();
  await expect(page.getByRole('switch', { name: 'Administrator' })).not.toBeChecked();
  await page.getByLabel('Billing Details').fill('Braun Sensors');
  // Flips a setting behind the open form, which still holds the old value. Saving the billing
  // details must not write that old value back.
  Object.assign(member ?? {}, { billAutoPay: !member?.billAutoPay });
  const { billAutoPay } = member ?? {};
  await tapButton(page, 'Save');
  await expect.poll(() => member).toMatchObject({ billingAddress: 'Braun Sensors', billAutoPay });
  // The form also contains the administrator switch. Saving it untouched must not change the role;
  // the second edit below then changes it on purpose.
  expect(member?.roleType).not.toBe('ADMIN_ROLE_TYPE');

  await edit();
  await page.getByRole('switch', { name: 'Administrator' }).tap();
  await tapButton(page, 'Save');
  await expect.poll(() => member?.roleType).toBe('ADMIN_ROLE_TYPE');
});

test('a member gets a subscription with custom terms, and loses its credits when it is cancelled', async ({
  page,
  data,
  signIn,
}) => {
  const findMember = () => data.memberships.find(({ userRef }) => userRef === 'user-felix');
  await signIn('anna@example.com');
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/suite/organizations/harbor-pier/community?tab=users');
  await tapButton(page, 'Create Subscription, Felix Braun');
  await expect(page.getByRole('heading', { name: 'Felix Braun' })).toBeVisible();
  await page.getByLabel('Name').fill('Summer Desk');
  await page.getByLabel('Period').selectOption({ label: '3 months' });
  await page.getByLabel('Price, €').fill('-1');
  await tapButton(page, /^Create$/);
  // A negative price keeps the form open with a message, so the price can be corrected without
  // starting over.
  await expect(page.getByText('Type a valid price.')).toBeVisible();
  await page.getByLabel('Price, €').fill('99,50');
  await page.getByLabel('Expiring Credits').fill('30');
  await tapButton(page, /^Create$/);
  await expect(page.getByText('Summer Desk')).toBeVisible();
  await page.goto(`/suite/organizations/harbor-pier/community/users/${findMember()?.id}`);
  await expect(page.getByText('€99.50, +30 ☆')).toBeVisible();
  // The member already had 24 credits, and the subscription adds 30 at once: 24 + 30 = 54.
  await expect(page.getByText('54 ☆')).toBeVisible();
  expect(findMember()).toMatchObject({ planTitle: 'Summer Desk', planPeriod: 'THREE_MONTHS', planRef: null });

  await tapButton(page, /^Summer Desk/);
  await page.getByLabel('Expiring Credits').fill('20');
  await expect(page.getByText('The change will apply on the next renewal date.')).toBeVisible();
  await page.getByLabel('End Renewal').selectOption({ label: 'On Date' });
  // The end is stored in UTC, so the check below compares only the part after the hour: 23:59 in a
  // zone two hours ahead is 21:59 in UTC.
  await tapButton(page, /^End Date/);
  await page.keyboard.press('ArrowRight');
  await tapButton(page, 'OK');
  await tapButton(page, 'Save');
  await expect(page.getByText(/until/i)).toBeVisible();
  // The lower amount of 20 waits for the renewal, so the balance is still 24 + 30.
  await expect(page.getByText('54 ☆')).toBeVisible();
  // The subscription includes the whole last day.
  expect(findMember()?.planDateEnd).toMatch(/:59:00.000Z$/);

  await tapButton(page, /^Summer Desk/);
  await tapButton(page, 'Cancel Subscription');
  await tapButton(page, 'OK');
  // The 30 expiring credits are lost, and the 24 from before remain: 54 - 30 = 24.
  await expect(page.getByText('24 ☆')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Create', exact: true })).toBeVisible();
});
