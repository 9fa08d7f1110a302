import type { Page } from '@playwright/test';
import { getBookingRowHeight } from '@/features/rooms/calendar/geometry';
import type { Data } from '../server/data/data';
import { createLocalDateGetter } from '../server/data/sampleDates';
import { isBillPayable } from '../src/features/invoices/rules/billStates';
import { expect, tapButton, test } from './journey';

const PLACE = '/suite/organizations/harbor-pier';
const at = createLocalDateGetter('Europe/Berlin');

interface Payable {
  /** Name of the user in the sample data. */
  payer: string;
  getPage: (data: Data) => string;
  /** Opens the payment form. */
  open?: (page: Page) => Promise<void>;
  method: 'PayPal' | 'New Payment Method';
  button: string | RegExp;
  /** Opens the page that shows the payment. */
  view?: (page: Page) => Promise<void>;
  /** Shown after the confirmation. */
  paidText: string | RegExp;
}

const payables: Record<string, Payable> = {
  invoice: {
    payer: 'daniel',
    getPage: ({ bills }) =>
      `${PLACE}/membership/bills/${bills.find((bill) => bill.companyRef === 'brightside' && isBillPayable(bill))?.id}`,
    method: 'PayPal',
    button: /^Pay €/,
    paidText: 'Paid',
  },
  event: {
    payer: 'ben',
    getPage: ({ events }) => `${PLACE}/events/${events.find(({ title }) => title.startsWith('Repair Café'))?.id}`,
    open: (page) => tapButton(page, 'Join'),
    method: 'PayPal',
    button: 'Join for €5.00',
    view: (page) => tapButton(page, 'View Ticket'),
    paidText: '€5.00',
  },
  room: {
    payer: 'ben',
    getPage: () => `${PLACE}/rooms?date=${at(12, 12).slice(0, 10)}`,
    open: async (page) => {
      const position = { x: 80, y: getBookingRowHeight(8 * 60) + 5 };
      await page.getByRole('slider', { name: 'Compass' }).tap({ position });
      await page.getByLabel('Title').fill('Sketches');
    },
    method: 'New Payment Method',
    button: 'Book for €6.00',
    view: (page) => tapButton(page, /Sketches/),
    paidText: '€6.00',
  },
  plan: {
    payer: 'grace',
    getPage: () => `${PLACE}/membership/member/plan`,
    open: async (page) => {
      await page.getByRole('radio', { name: 'Flex' }).tap();
      await tapButton(page, 'Continue');
      await tapButton(page, 'Subscribe');
    },
    method: 'New Payment Method',
    button: 'Subscribe for €120.00',
    paidText: /^Current Period/,
  },
};

// The server gets the confirmation half a minute after the payer has been redirected back.
test.use({ isPlain: true });

for (const [name, { payer, getPage, open, method, button, view, paidText }] of Object.entries(payables))
  test(`shows the outcome that the payment page reported for the ${name} until the server confirms it`, async ({
    page,
    data,
    signIn,
  }) => {
    const offers = page.getByRole('button', { name: /^(Complete Payment|Cancel Payment|Pay|Join|Subscribe)\b/ });
    const warnings = page.getByText(/if the payment is not completed/);
    const address = getPage(data);
    const pay = async (outcome: string) => {
      await page.goto(address);
      await open?.(page);
      await page.getByRole('radio', { name: method }).tap();
      const opening = page.waitForEvent('popup');
      await tapButton(page, button);
      await (await opening).getByRole('link', { name: outcome, exact: true }).tap();
    };
    await signIn(`${payer}@example.com`);

    await pay('Make the Payment Fail');
    await expect(page.getByText(/^The payment was declined/)).toBeVisible();
    await tapButton(page, 'Go Back');
    await expect(page.getByText(/^The payment was declined/)).toBeHidden();
    await expect(page.getByRole('button', { name: /^(Complete|Cancel) Payment$/ })).toHaveCount(0);

    await pay('Pay');
    await tapButton(page, 'Done');
    await expect(page.getByRole('button', { name: 'Done' })).toHaveCount(0);
    await view?.(page);
    await expect(page.getByText(/^(Payment is processing...|Processing)$/)).toBeVisible();
    await expect(offers).toHaveCount(0);
    await expect(warnings).toHaveCount(0);

    await expect(page.getByText(/^(Payment is processing...|Processing)$/)).toHaveCount(0, { timeout: 80_000 });
    await expect(page.getByText(paidText, { exact: true }).first()).toBeVisible();
    const payments = data.transactionsMoney.filter(({ createdByRef }) => createdByRef === `user-${payer}`);
    expect(payments.slice(-2).map(({ money }) => money.status)).toEqual([
      expect.stringMatching(/FAILED|CANCELED/),
      'APPROVED',
    ]);
  });
