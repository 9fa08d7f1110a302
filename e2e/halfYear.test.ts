/*
 * Follows one booking from invitation to refund, seen by a new member, the manager of her company
 * and an administrator. A single page is used, and `open` switches the user before each visit. The
 * steps build on each other through `data`, the booking day and `price`, so their order is fixed.
 * Between the removal of the member and the issuing of the invoice, the clock moves 20 days ahead.
 */
import { DAY } from '@/data/dates/durations';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import { moveClock } from '../scripts/testClock';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { expect, tapButton, test } from './journey';

const PLACE = '/suite/organizations/harbor-pier';

test('a member joins a company, books a room at its expense and leaves, and all users see the same invoices', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  // Three users check their pages after each step.
  test.slow();
  // The page of a request may still refetch it when it is approved.
  expectedErrors.push(/status of 404 .*membership_requests/);
  const company = data.companies.find(({ id }) => id === 'brightside');
  // These settings are in place before anyone opens a page. The fallback object satisfies the type
  // checker, and a missing company would leave the assignment without effect.
  Object.assign(company ?? {}, { altCurrencyRef: null, billMembersRoomBooking: true });
  // With the earlier bills gone, the invoices listed for this company come from the booking below.
  data.bills = data.bills.filter(({ companyRef }) => companyRef !== 'brightside');
  // Keeps the first ten characters, the date without the time, for the address of the rooms page.
  const day = createLocalDateGetter('Europe/Berlin')(40, 12).slice(0, 10);

  const open = async (person: string, path: string) => {
    await signIn(`${person}@example.com`);
    await page.goto(path);
  };
  // The same text may also be in a hidden part of the document, so hidden matches are dropped.
  // `first()` prevents the error that Playwright raises when several elements match.
  const expectText = (text: string | RegExp) =>
    expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
  /** Opens an invoice as the company's manager, after checking that administrators see the same invoices. */
  const openInvoice = async (name: RegExp) => {
    const rows = page.getByRole('button', { name: /^INV/ });
    await open('anna', `${PLACE}/community/companies/brightside/bills`);
    await expect(rows.filter({ hasText: name })).toBeVisible();
    // `allTextContents` doesn't wait, which is why a row had to be visible first. Comparing with
    // an array below checks the number and order of the rows as well as their texts.
    const invoices = await rows.allTextContents();
    await open('daniel', `${PLACE}/membership/company/bills`);
    await expect(rows).toHaveText(invoices);
    await rows.filter({ hasText: name }).tap();
  };
  const listMails = (to: string) => data.mails.filter((mail) => mail.to === to).map(({ subject }) => subject);
  // Read from the booking button and compared in the later steps with the invoice and the refund.
  let price = '';

  await test.step('the company manager requests an invitation for the new member, and an administrator approves it', async () => {
    await open('daniel', `${PLACE}/membership/company/profile`);
    await tapButton(page, 'Invite User');
    await page.getByLabel('First Name').fill('Nora');
    await page.getByLabel('Email').fill('nora@example.com');
    await tapButton(page, 'Request Invitation');
    await expectText('Good job!');

    await open('anna', `${PLACE}/community?tab=requests`);
    await tapButton(page, /^Nora/);
    await tapButton(page, 'Approve');
    // The mail marks the end of the approval, so the account is looked up only after it has
    // arrived.
    await expect.poll(() => listMails('nora@example.com')).toContain('Welcome to Harbor Pier');
    // Skip the consent screens of new users.
    const date = new Date().toISOString();
    const account = data.accounts.find(({ email }) => email === 'nora@example.com');
    Object.assign(account ?? {}, { privacyConsentDate: date, termsConsentDate: date });
  });

  await test.step('the new member books a room with the company invoice', async () => {
    await open('nora', `${PLACE}/rooms?date=${day}`);
    // The tap lands 5 pixels beyond the height calculated for 480 minutes, so it doesn't fall
    // exactly on the boundary.
    const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };
    await page.getByRole('slider', { name: 'Compass' }).tap({ position });
    await page.getByLabel('Title').fill('First draft');
    await page.getByText('Company Invoice').first().tap();
    const button = page.getByRole('button', { name: /^Book for €/ });
    // Takes the euro sign and the digits and dots after it: "Book for €36.00" gives "€36.00".
    price = (await button.textContent())?.match(/€[\d.]+/)?.[0] ?? '';
    // An empty price would make the later searches for it match almost anything.
    expect(price).not.toBe('');
    await button.tap();
    await expectText('Good job!');

    await page.goto('/');
    await expectText('First draft');
    await page.goto('/suite/account/room_bookings');
    await expectText('First draft');
    await openInvoice(/Draft/);
    await expectText('Compass');
    await expectText(price);
    await open('anna', '/suite/notifications');
    await expectText('booked Compass');
  });

  await test.step('an administrator removes the new member from the location', async () => {
    const account = data.accounts.find(({ email }) => email === 'nora@example.com');
    // The id is read before the removal, and the membership is then followed by it.
    const { id } = data.memberships.find(({ userRef }) => userRef === account?.userRef) ?? {};
    await open('anna', `${PLACE}/community/users/${id}`);
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Remove' }).tap();
    await tapButton(page, 'OK');
    // Removal sets a date on the membership and keeps the record, so the check reads that field.
    await expect.poll(() => data.memberships.find((membership) => membership.id === id)?.deleteDate).toBeTruthy();
    await open('daniel', `${PLACE}/membership/company/profile`);
    // A colleague's name shows that the list has loaded. Without this, the count of 0 could pass
    // on an empty page.
    await expectText('Jonas Berg');
    await expect(page.getByText('Nora')).toHaveCount(0);
  });

  // Moves the clock of the test process. The line after it does the same in the browser, where the
  // script runs whenever a document loads, so an open page keeps its old time until the next
  // navigation. Playwright sends the function as source text, so `moveClock` can't rely on
  // anything outside its own body.
  const moveBack = moveClock(20 * DAY);
  await page.addInitScript(moveClock, 20 * DAY);

  await test.step("an administrator issues the invoice and charges the company's card", async () => {
    await open('anna', `${PLACE}/community/companies/brightside/bills`);
    await page
      .getByRole('button', { name: /^INV.*Draft/ })
      .last()
      .tap();
    await expectText('Compass');
    await tapButton(page, /^Issue and charge/);
    await tapButton(page, 'OK');
    await expectText('Mastercard •••• 4444');
    expect(listMails('daniel@example.com')[0]).toMatch(/^INV/);
    await openInvoice(/Paid/);
    await expectText(price);
    await page.goto(`${PLACE}/membership/company/transactions/money`);
    await expectText(/^Invoice INV/);
    // `openInvoice` ended signed in as the company manager, so this is the manager's home page. It
    // must no longer list the paid invoice.
    await page.goto('/');
    await expectText('Harbor Pier');
    await expect(page.getByText(/^INV/)).toHaveCount(0);
  });

  await test.step('the former member cancels the booking, and the company gets a refund', async () => {
    // Nora is no longer a member of the location, but her booking is still on her home page and
    // can be canceled there.
    await open('nora', '/');
    await page.getByText('First draft').tap();
    await tapButton(page, 'More');
    await page.getByRole('menuitem', { name: 'Cancel' }).tap();
    await expectText('You may be eligible for a refund.');
    await tapButton(page, 'OK');
    await expectText(`${price} refund initiated.`);
    await page.goto('/suite/account/room_bookings');
    await expectText('Canceled');
    await page.goto('/');
    await expectText('Harbor Pier');
    await expect(page.getByText('First draft')).toHaveCount(0);

    await openInvoice(/Refunded/);
    // The refund appears on the invoice as the same amount with a minus sign.
    await expectText(`-${price}`);
    await open('anna', '/suite/notifications');
    await expectText('canceled the Compass booking');
  });
  // The test process may go on to run other tests, which would otherwise start 20 days ahead.
  moveBack();
});
