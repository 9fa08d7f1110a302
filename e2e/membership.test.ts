import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import { createInvoice } from '../server/money/invoices';
import { expect, expectStored, tapButton, test } from './journey';

test('a company manager removes a member, and changes the billing details and payment options', {
  tag: '@slow',
}, async ({ page, signIn, data }) => {
  await signIn('daniel@example.com');
  await page.goto('/suite/organizations/harbor-pier/membership');
  const rows = page.getByRole('button');
  await expect(rows.filter({ hasText: 'Settings' })).toHaveCount(2);

  await rows.filter({ hasText: 'Members' }).tap();
  await expect(page.getByText('Pending Invitations')).toBeVisible();
  await tapButton(page, 'More, Kateryna Bondar');
  await page.getByText('Remove', { exact: true }).tap();
  await page.getByRole('button', { name: 'OK', exact: true }).tap();
  await expect(page.getByText('Kateryna Bondar')).toHaveCount(0);

  await page.goBack();
  await rows.filter({ hasText: 'Settings' }).last().tap();
  await page.getByLabel('Billing Details').fill('Brightside\nHamburg');
  await page.getByRole('switch', { name: 'Event' }).tap();
  // The text is saved even if the user leaves the page immediately.
  await page.goBack();
  const company = data.companies[0]!;
  await expect.poll(() => company).toMatchObject({ billingAddress: 'Brightside\nHamburg', billMembersEvent: true });
});

test("saves a manager's changes to the company when the page is reloaded as soon as they are stored", {
  tag: ['@plain', '@slow'],
}, async ({ page, signIn, data }) => {
  await signIn('daniel@example.com');
  await page.goto('/suite/organizations/harbor-pier/membership/company/settings');
  const billingDetails = page.getByLabel('Billing Details');
  await expect(billingDetails).toBeVisible();
  const [company] = data.companies;
  const wanted = { billMembersRoomBooking: !company!.billMembersRoomBooking, billMembersEvent: false };
  await billingDetails.fill('Brightside');
  await billingDetails.blur();
  await page.getByRole('switch', { name: 'Room Booking' }).tap();
  for (const _ of company!.billMembersEvent ? [1] : [1, 2]) await page.getByRole('switch', { name: 'Event' }).tap();
  await billingDetails.fill('Brightside\nKiel');
  // Changes are stored in order, so the switches are stored, too.
  await expectStored(page, 'Kiel');
  await page.reload();
  await expect(billingDetails).toHaveValue('Brightside\nKiel');
  await expect.poll(() => company).toMatchObject({ ...wanted, billingAddress: 'Brightside\nKiel' });
  await expect(page.getByText(/^The text you were editing/)).toHaveCount(0);
});

test('an administrator edits the managers, notes, name and currency of a company', async ({
  page,
  signIn,
  connection,
  data,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/brightside');
  await expect(page.getByText('3 members')).toBeVisible();
  const openMenuOf = (name: string) =>
    page
      .locator('div')
      .filter({ has: page.getByText(name, { exact: true }) })
      .filter({ has: page.getByRole('button', { name: 'More' }) })
      .last()
      .getByRole('button', { name: 'More' })
      .tap();

  await connection.lose();
  await openMenuOf('Jonas Berg');
  await page.getByText('Make Manager').tap();
  await tapButton(page, 'OK');
  await openMenuOf('Kateryna Bondar');
  await page.getByText('Make Manager').tap();
  await expect(page.getByText('Manager', { exact: true })).toHaveCount(3);

  await page.getByLabel('Notes').fill('Pays late');
  await expectStored(page, 'Pays late');
  await connection.restore();
  await page.reload();
  await expect.poll(() => data.companies[0]?.notes).toBe('Pays late');
  const people = data.memberships.filter(({ companyRef }) => companyRef === 'brightside');
  await expect.poll(() => people.every((member) => member.companyPermission === USER_COMPANY_MANAGER)).toBe(true);
  await page.getByLabel('Notes').fill('Pays early');
  await page.getByRole('button', { name: 'Edit', exact: true }).tap();
  await page.getByLabel('Name').fill('Brightside Studio');
  const exchangeRate = page.getByText('Exchange rate: 1.08 USD/EUR.');
  await expect(exchangeRate).toBeVisible();
  await page.getByRole('switch', { name: 'Alternative Currency' }).tap();
  await expect(exchangeRate).toHaveCount(0);
  await page.getByRole('button', { name: 'Save' }).tap();
  await expect(page.getByText('Brightside Studio')).toBeVisible();
  await expect.poll(() => data.companies[0]).toMatchObject({ notes: 'Pays early', altCurrencyRef: null });
});

test('two administrators edit the notes on a company at the same time, and both texts are kept', async ({
  page,
  data,
  signIn,
}) => {
  const [company] = data.companies;
  await signIn('anna@example.com');
  await page.goto(`/suite/organizations/harbor-pier/community/companies/${company?.id}`);
  const notes = page.getByRole('textbox', { name: 'Notes' });
  await notes.fill('Pays late');
  Object.assign(company ?? {}, { notes: 'Moves out in May' });
  await notes.blur();
  await expect(page.getByText(/^The text you were editing was changed in the meantime/)).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).tap();
  await expect(notes).toHaveValue('Moves out in May\nPays late');
  await expect.poll(() => company?.notes).toBe('Moves out in May\nPays late');
});

test('a former member can open their invoices and payments, and other nonmembers have no access', async ({
  page,
  signIn,
  data,
}) => {
  const membership = '/suite/organizations/harbor-pier/membership';
  await signIn('clara@example.com');
  await page.goto(membership);
  await expect(
    page.getByText("You don't have permission to access this page.").filter({ visible: true }),
  ).toBeVisible();

  // Liam is a former member. He can still see and pay his invoices.
  await signIn('liam@example.com');
  await page.goto(membership);
  const rows = page.getByRole('button', { name: /^(Subscription|Credits|Invoices|Payments|Printing|Settings)/ });
  await expect(rows).toHaveText([/Invoices/, /Payments/, /Settings/]);
  const membershipRef = String(data.memberships.find(({ type }) => type === 'nonmember')?.id);
  const invoice = createInvoice(data, data.organizations[0]!, { membershipRef });
  Object.assign(invoice, { finalizeDate: invoice.createDate, amount: 30, amountWithUpcomingItems: 30 });
  await page.goto('/');
  await page.getByText(invoice.title).tap();
  await expect(page.getByRole('button', { name: 'Pay €30.00' })).toBeVisible();
  await page.goto(`${membership}/member/payments`);
  await expect(page.getByRole('button', { name: 'Transactions' })).toBeVisible();

  data.organizations[0]!.membershipVisibilityType = 'public';
  await page.goto(membership);
  await expect(rows).toHaveText([/Subscription/, /Invoices/, /Payments/, /Settings/]);
});
