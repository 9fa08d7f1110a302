import type { Page } from '@playwright/test';
import type { Bill } from '@/data/records/bill';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { setPaymentStatus } from '../server/money/gatewayPayments';
import { addInvoiceLine, removeLine } from '../server/money/invoices';
import { dropResponse, expect, tapButton, test } from './journey';

const at = createLocalDateGetter('Europe/Berlin');

const goBack = (page: Page) => page.getByRole('link', { name: 'Invoices, back' }).last().tap();
const findRow = (page: Page, title: string, text: string) =>
  page.getByRole('button', { name: new RegExp(`${title}.*${text.replace('.', '\\.')}`) });

const money = { amount: 142.8, currencyCode: 'EUR' };
const paidBy = (gateway: string, status: string) =>
  ({
    paymentType: `PAYMENT_TYPE_${gateway}`,
    transaction: { money: { ...money, status, paymentType: `${gateway}_PAYMENT_TYPE` } },
  }) as Partial<Bill>;

test('a former company member cancels a booking that the company paid for, and an administrator refunds the company', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  const brightside = data.companies.find(({ id }) => id === 'brightside');
  Object.assign(brightside ?? {}, { altCurrencyRef: null, billMembersRoomBooking: true });
  data.bills = data.bills.filter(({ companyRef }) => companyRef !== 'brightside');
  const openInvoices = async () => {
    await signIn('daniel@example.com');
    await page.goto('/suite/organizations/harbor-pier/membership/company/bills');
  };

  await signIn('jonas@example.com');
  const times = { dateStart: at(12, 10), dateEnd: at(12, 11) };
  const response = await page.request.post('/api/room_bookings/v1.0', {
    data: { roomBooking: { ...times, roomRef: 'room-2', paymentType: 'PAYMENT_TYPE_CHARGE_CARD' } },
  });
  const { billItem, id } = (await response.json()).roomBooking;
  const issued = { isActive: false, finalizeDate: new Date().toISOString(), ...paidBy('EXTERNAL', 'APPROVED') };
  Object.assign(data.bills.find((bill) => bill.id === billItem.billRef) ?? {}, issued);
  await openInvoices();
  await expect(findRow(page, 'INV', 'Paid €18.00')).toBeVisible();
  await page.request.delete('/api/memberships/v1.3/6/company');

  await signIn('jonas@example.com');
  await page.goto(`/suite/organizations/harbor-pier/rooms/booking/${id}`);
  await tapButton(page, 'Edit');
  await page.getByLabel('Start').selectOption({ label: '11:00 AM' });
  expectedErrors.push(/status of 400 .*\/room_bookings/);
  await tapButton(page, 'Save');
  await expect(page.getByText('Payment method is not valid.')).toBeVisible();
  await page.reload();
  await tapButton(page, 'More');
  await page.getByRole('menuitem', { name: 'Cancel' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('A refund of €18.00 is due.')).toBeVisible();

  await openInvoices();
  await expect(findRow(page, 'INV', 'Paid €18.00')).toBeVisible();
  await findRow(page, 'INV', 'Refund due €18.00').tap();
  await expect(page.getByText('Atlas Booking of Jonas Berg')).toBeVisible();

  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/brightside/bills');
  await findRow(page, 'INV', 'Refund due €18.00').tap();
  // The refund belongs to the company, not to the booker.
  await expect(page.getByText('Billed To').locator('..')).toHaveText(/Brightside Design/);
  await tapButton(page, 'More');
  await expect(page.getByRole('menuitem')).toHaveText(['Mark as Paid Externally']);
  await page.getByRole('menuitem').tap();
  await tapButton(page, 'OK');
  await expect(page.getByText('Refund', { exact: true })).toBeVisible();
  await expect(page.getByText('External')).toBeVisible();
  await goBack(page);
  await expect(findRow(page, 'INV', 'Refunded €18.00')).toBeVisible();
});

test('a member cancels a booking on an unpaid invoice, and can pay the lower invoice that replaces it', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('ben@example.com');
  for (const hour of [10, 12]) {
    const times = { dateStart: at(12, hour), dateEnd: at(12, hour + 1) };
    const roomBooking = { ...times, roomRef: 'room-2', paymentType: 'PAYMENT_TYPE_USER_BILL' };
    await page.request.post('/api/room_bookings/v1.0', { data: { roomBooking } });
  }
  const bill = data.bills.find(({ id }) => id === data.roomBookings.at(-1)?.billItem?.billRef);
  const issued = { isActive: false, finalizeDate: new Date().toISOString(), upcomingItems: [] };
  Object.assign(bill ?? {}, issued, { amountWithUpcomingItems: bill?.amount });

  await page.goto('/suite/organizations/harbor-pier/membership/member/bills');
  await findRow(page, 'INV', 'Unpaid €48.00').tap();
  await page.getByText('Atlas Booking of Ben Carter').first().tap();
  await tapButton(page, 'Room Atlas');
  await tapButton(page, 'More');
  await page.getByRole('menuitem', { name: 'Cancel' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText(/^This invoice was voided on/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Pay €48.00' })).toHaveCount(0);
  await expect(page.getByText(/replaces INV-\d+. The total is €24.00 lower./)).toBeVisible();
  await findRow(page, 'INV', 'Unpaid €24.00').tap();
  await expect(page.getByText(`Correction to ${bill?.title}`)).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Pay €24.00' })).toBeVisible();
  await page.goBack();
  await goBack(page);
  await expect(findRow(page, 'INV', 'Unpaid €24.00')).toBeVisible();
});

test('an administrator creates invoices, and a company manager pays them', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  const brightside = data.companies.find(({ id }) => id === 'brightside');
  // A subscription would add its own invoices to the list.
  Object.assign(brightside ?? {}, { altCurrencyRef: null, planPeriod: null });
  data.bills = data.bills.filter(({ companyRef }) => companyRef !== 'brightside');
  const expectBalance = (balance: string) => expect(page.getByText(balance, { exact: true }).last()).toBeVisible();

  const writeInvoice = async (price: string) => {
    await tapButton(page, 'Create Invoice');
    await tapButton(page, 'OK');
    await expect(page.getByRole('button', { name: 'Issue', exact: true })).toBeDisabled();
    await tapButton(page, 'Create Item');
    await page.getByLabel('Name').fill('Moving the piano');
    await page.getByLabel('Unit Price').fill(price);
    await tapButton(page, 'Quantity +');
    // The page refetches the items after the dialog has closed.
    const response = page.waitForResponse(/\/items$/);
    await tapButton(page, 'Create');
    await expect(page.getByText('Moving the piano')).toBeVisible();
    await response;
  };
  const issue = async () => {
    await tapButton(page, 'Issue');
    await tapButton(page, 'OK');
    await expect(page.getByText('Issue Date')).toBeVisible();
  };

  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/community/companies/brightside/bills');
  await expectBalance('€0.00');
  // The response is lost, but the item is created only once.
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await page.route('**/api/bill_items/v1.0', dropResponse, { times: 1 });
  await writeInvoice('50,05');
  await expect(page.getByText('2 × €50.05')).toBeVisible();
  await goBack(page);
  await expect(findRow(page, 'INV-0049', 'Draft €100.10')).toBeVisible();
  await expectBalance('€100.10');
  // Drafts can be deleted, so an invoice gets its final number when it is issued. Issued invoices are numbered without
  // gaps.
  await findRow(page, 'INV-0049', 'Draft').tap();
  await issue();
  await goBack(page);
  await expect(findRow(page, 'INV-0045', 'Unpaid €100.10')).toBeVisible();

  await writeInvoice('20');
  // Another administrator adds an item that this page doesn't show yet.
  const draft = data.bills.find(({ finalizeDate, title }) => !finalizeDate && title === 'INV-0049')!;
  const line = { id: 'new', type: 'BILL_ITEM_TYPE_CUSTOM', grossAmount: 900, currencyCode: 'EUR' };
  addInvoiceLine(data, draft, { ...line, custom: { title: 'Grand piano', unitAmount: 900, quantity: 1 } });
  await tapButton(page, 'Issue');
  await tapButton(page, 'OK');
  await expect(
    page.getByText('This was changed in the meantime. Check the latest version and try again.'),
  ).toBeVisible();
  await tapButton(page, 'OK');
  await expect(page.getByText('Grand piano')).toBeVisible();
  expect(draft.finalizeDate).toBeUndefined();
  removeLine(data, data.billItems.find(({ id }) => id === 'new')!);
  await goBack(page);
  await findRow(page, 'INV-0049', 'Draft').tap();
  await expect(page.getByText('Moving the piano')).toBeVisible();
  await expect(page.getByText('Grand piano')).toHaveCount(0);
  await issue();
  await goBack(page);
  await expectBalance('€140.10');

  await writeInvoice('1000');
  await issue();
  await page.getByRole('button', { name: 'More' }).last().tap();
  await page.getByRole('menuitem', { name: 'Void' }).tap();
  await tapButton(page, 'OK');
  await expect(page.getByText(/This invoice was voided on/)).toBeVisible();
  await goBack(page);
  await expect(findRow(page, 'INV-0047', 'Voided €2,000.00')).toBeVisible();
  await expectBalance('€140.10');

  // Deleting a draft opens the list, even if the page was reloaded and has no previous page.
  await writeInvoice('3');
  await page.reload();
  await page.getByRole('button', { name: 'More' }).last().tap();
  await page.getByRole('menuitem', { name: 'Delete' }).tap();
  await tapButton(page, 'OK');
  await expect(findRow(page, 'INV-0046', 'Unpaid')).toBeVisible();

  await signIn('daniel@example.com');
  await page.goto('/suite/organizations/harbor-pier/membership/company/bills');
  await expectBalance('€140.10');
  await findRow(page, 'INV-0045', 'Unpaid').tap();
  const download = page.waitForEvent('download');
  await tapButton(page, 'View PDF');
  expect((await download).suggestedFilename()).toBe('INV-0045-en.pdf');
  await tapButton(page, 'Pay €100.10');
  await expect(page.getByText('Mastercard •••• 4444')).toBeVisible();
  await expect(page.getByText('Paid', { exact: true })).toBeVisible();
  await goBack(page);
  await expect(findRow(page, 'INV-0045', 'Paid €100.10')).toBeVisible();
  await expectBalance('€40.00');

  await findRow(page, 'INV-0046', 'Unpaid').tap();
  const openGateway = async (button: string) => {
    const opening = page.waitForEvent('popup');
    await tapButton(page, button);
    return opening;
  };
  await page.getByRole('radio', { name: 'PayPal' }).tap();
  // When the user closes the gateway's page early, the app waits for the outcome. A failed payment can be repeated, and
  // a pending one completed.
  await (await openGateway('Pay €40.00')).close();
  await expect(page.getByRole('button', { name: 'Complete Payment' })).toBeVisible();
  for (const requestId of data.gatewayPayments.keys()) setPaymentStatus(data, requestId, 'FAILED');
  await tapButton(page, 'Go Back');
  await page.getByRole('radio', { name: 'PayPal' }).tap();
  await (await openGateway('Pay €40.00')).close();
  const gateway = await openGateway('Complete Payment');
  await gateway.getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('The invoice has been paid successfully.')).toBeVisible();
  await tapButton(page, 'Done');
  await expect(page.getByText('PayPal')).toBeVisible();
  await goBack(page);
  await expect(findRow(page, 'INV-0046', 'Paid €40.00')).toBeVisible();
  await expectBalance('€0.00');
});

test("the last manager of a deleted company pays its last invoice with a card that isn't saved", async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  // Former managers can't fetch the company itself.
  expectedErrors.push(/403 .*companies/);
  const bill = data.bills.find((each) => each.companyRef === 'brightside' && isBillPayable(each));
  const deleteDate = new Date().toISOString();
  Object.assign(data.companies[0]!, { deleteDate, managerRefs: ['user-daniel'] });
  data.memberships = data.memberships.filter(({ companyRef }) => companyRef !== 'brightside');
  await signIn('daniel@example.com');
  await page.goto(`/suite/organizations/harbor-pier/membership/bills/${bill?.id}`);
  await page.getByText('New Payment Method').tap();
  await expect(page.getByText('The payment method will not be saved.')).toBeVisible();

  const savedMethods = [...data.paymentMethods];
  const opening = page.waitForEvent('popup');
  await tapButton(page, /^Pay €/);
  await (await opening).getByRole('link', { name: 'Pay', exact: true }).tap();
  await expect(page.getByText('The invoice has been paid successfully.')).toBeVisible();
  await tapButton(page, 'Done');
  await expect(page.getByText('Paid', { exact: true })).toBeVisible();
  expect(bill).toMatchObject({ transaction: { money: { status: 'APPROVED' } } });
  expect(data.paymentMethods).toEqual(savedMethods);
});

const [waiting, waitingForBank] = [paidBy('PAYPAL', 'PENDING'), paidBy('STRIPE_CARD', 'PENDING')];
for (const { transaction } of [waiting, waitingForBank])
  Object.assign(transaction?.money ?? {}, { payment: { requestId: 'r1' } });

/**
 * Buttons and menu items for administrators and for the payer, disabled ones in parentheses. The unit tests of the mock
 * server check which requests it rejects in each state.
 */
const offers: [state: string, Partial<Bill>, forAdministrators: string, forPayer: string][] = [
  ['draft', { finalizeDate: null }, 'Create Item, Issue and charge •••• 4242, Issue, Delete', ''],
  ['free draft', { finalizeDate: null, amountWithUpcomingItems: 0 }, 'Create Item, Issue, Delete', ''],
  ['active draft', { finalizeDate: null, isActive: true }, 'Create Item, (Issue and charge •••• 4242), (Issue)', ''],
  ['unpaid', {}, 'Resend Invoice, View PDF, Charge, Mark as Paid Externally, Void', 'View PDF, Pay €142.80'],
  ['free', { amountWithUpcomingItems: 0 }, 'Resend Invoice, View PDF, Void', 'View PDF'],
  ['being paid', waiting, 'Resend Invoice, View PDF', 'View PDF, Complete Payment, Cancel Payment'],
  ['waiting for the bank', waitingForBank, 'Resend Invoice, View PDF', 'View PDF, Cancel Payment'],
  ['paid', paidBy('STRIPE', 'APPROVED'), 'Resend Invoice, View PDF', 'View PDF'],
  ['voided', { voidDate: '2026-01-01T00:00:00Z' }, 'View PDF', 'View PDF'],
];

test('administrators and payers see the buttons that the state of an invoice allows', async ({
  page,
  data,
  signIn,
}) => {
  test.slow();
  const [bill] = data.bills;
  if (!bill) throw new Error('There is no invoice.');
  const stored = { ...bill };
  const known = new Set(offers.flatMap(([, , ...names]) => names.join(', ').replace(/[()]/g, '').split(', ')));

  /** Reads all labels in a single call, because the page may still be changing. */
  const readOffers = (role: 'button' | 'menuitem') =>
    page
      .getByRole(role)
      .evaluateAll((buttons) =>
        buttons.map((button) =>
          button.matches(':disabled, [aria-disabled=true]') ? `(${button.textContent})` : button.textContent,
        ),
      );
  const listOffers = async () => {
    await page.waitForLoadState('networkidle');
    const names = await readOffers('button');
    const menu = page.getByRole('button', { name: 'More' });
    if (await menu.isVisible()) {
      await menu.tap();
      await expect(page.getByRole('menuitem').first()).toBeVisible();
      names.push(...(await readOffers('menuitem')));
      await page.keyboard.press('Escape');
      await expect(page.getByRole('menuitem')).toHaveCount(0);
    }
    return names.filter((name) => known.has(name.replace(/[()]/g, ''))).join(', ');
  };

  for (const [person, area] of [
    ['anna', 'community'],
    ['ben', 'membership'],
  ] as const) {
    await signIn(`${person}@example.com`);
    for (const [state, fields, forAdministrators, forPayer] of offers) {
      for (const name of Object.keys(bill)) delete bill[name as keyof Bill];
      Object.assign(bill, stored, fields);
      await page.goto(`/suite/organizations/harbor-pier/${area}/bills/${bill.id}`);
      await expect(page.getByText(stored.title)).toBeVisible();
      await expect(page.getByText('Locker, three months')).toBeVisible();
      // On a busy machine, the network can be idle before the page has requested the payment methods.
      await expect.poll(listOffers, state).toBe(person === 'anna' ? forAdministrators : forPayer);
    }
  }

  await signIn('felix@example.com');
  await page.goto(`/suite/organizations/harbor-pier/membership/bills/${bill.id}`);
  // The hidden notifications tab shows the same message.
  await expect(
    page.getByText("You don't have permission to access this page.").filter({ visible: true }),
  ).toBeVisible();
});
