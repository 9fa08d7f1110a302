import { createIntl } from 'react-intl';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import type { Bill } from '@/data/records/bill';
import type { UpcomingBillItem } from '@/data/records/billItem';
import type { Subscription } from '@/data/records/subscription';
import { getBillConfirmation, getNoRecipientText } from './billConfirmations';
import { getInvoiceItemDate } from './billItemDate';
import { getBillItemTypeTranslated } from './billItemTexts';
import { getActiveBillNote, getDraftNoteForPayer, getPrepaidNote } from './billNotes';
import { getBillStatusTranslated } from './billStates';
import { getTaxTable } from './billTaxes';
import { getIssuedBillOutcome } from './getIssuedBillOutcome';

const intl = createIntl({ locale: 'en' });

test('sums up the taxes by rate, also in the currency of the invoice', () => {
  const line = { currencyCode: 'EUR', altCurrencyCode: 'USD' };
  const lines = [
    { ...line, taxRate: 19, grossAmount: 119, taxAmount: 19, altGrossAmount: 238, altTaxAmount: 38 },
    { ...line, taxRate: 7, grossAmount: 10.7, taxAmount: 0.7, altGrossAmount: 21.4, altTaxAmount: 1.4 },
    { ...line, taxRate: 19, grossAmount: -11.9, taxAmount: -1.9, altGrossAmount: -23.8, altTaxAmount: -3.8 },
    { ...line, grossAmount: 5, altGrossAmount: 10 },
  ];
  expect(getTaxTable(intl, lines).rows).toEqual([
    ['0%', '$10.00 (€5.00)', '$0.00 (€0.00)', '$10.00 (€5.00)'],
    ['7%', '$20.00 (€10.00)', '$1.40 (€0.70)', '$21.40 (€10.70)'],
    ['19%', '$180.00 (€90.00)', '$34.20 (€17.10)', '$214.20 (€107.10)'],
  ]);
  expect(getTaxTable(intl, lines.slice(3)).rows).toEqual([]);
});

const issued = {
  currencyCode: 'EUR',
  finalizeDate: '2026-01-01',
  amountWithUpcomingItems: 10,
  altCurrencyCode: 'USD',
  altAmount: 11,
};
const paid = (status: string) => ({ transaction: { money: { status } } });

test.each([
  [{ finalizeDate: null, voidDate: '2026-01-02', ...paid('APPROVED') }, 'Draft €10.00'],
  [{ voidDate: '2026-01-02', ...paid('APPROVED') }, 'Voided $11.00 (€10.00)'],
  [paid('APPROVED'), 'Paid $11.00 (€10.00)'],
  [paid('FAILED'), 'Failed'],
  [paid('REVERSED'), "Update the app. Your version of the app couldn't display the status."],
  [{ transaction: {} }, "Update the app. Your version of the app couldn't display the status."],
  [{ altCurrencyCode: undefined }, 'Unpaid €10.00'],
  [{ amountWithUpcomingItems: -10, altAmount: -11 }, 'Refund due $11.00 (€10.00)'],
  [{ amountWithUpcomingItems: -10, altAmount: -11, ...paid('APPROVED') }, 'Refunded $11.00 (€10.00)'],
  [{ amountWithUpcomingItems: -10, altAmount: -11, ...paid('PROCESSING') }, 'Refund due $11.00 (€10.00)'],
  [{ altCurrencyCode: undefined, amountWithUpcomingItems: 0 }, '€0.00'],
])('describes the status of an invoice with %j as "%s"', (fields, text) => {
  const bill = { ...issued, ...fields } as Bill;
  expect(getBillStatusTranslated({ bill, intl })).toBe(text);
});

const ben = { userOwner: { id: 'ben', name: 'Ben' } };

test.each([
  ['BILL_ITEM_TYPE_CREDITS', { creditOption: { amount: 5 } }, 'Credits (5 ☆)'],
  ['BILL_ITEM_TYPE_CREDITS', { creditOption: { amount: 5, userOwner: { name: 'Ben' } } }, 'Credits (5 ☆) for Ben'],
  ['BILL_ITEM_TYPE_CREDITS', { creditOption: { amount: 5, company: { title: 'Acme' } } }, 'Credits (5 ☆) for Acme'],
  ['BILL_ITEM_TYPE_DESK_BOOKING', { deskBooking: { desk: { title: 'Window' }, ...ben } }, 'Window Booking of Ben'],
  ['BILL_ITEM_TYPE_DESK_BOOKING', {}, 'Booking'],
  ['BOOKING_PAYMENT_INVOICE', { roomBooking: { room: { title: 'Harbour' }, userOwner: {} } }, 'Harbour Booking'],
  ['BOOKING_PAYMENT_INVOICE', {}, 'Booking'],
  ['BILL_ITEM_TYPE_EVENT_USER', { eventUser: { event: { title: 'Brunch' }, ...ben } }, 'Brunch Ticket for Ben'],
  ['BILL_ITEM_TYPE_PLAN', { plan: { title: '' } }, 'Plan'],
  [
    'BILL_ITEM_TYPE_SERVICE_APPLICATION',
    { order: { product: { title: 'Tea' }, productOption: { title: 'Green' } } },
    'Tea (Green)',
  ],
  ['BILL_ITEM_TYPE_OF_TOMORROW', {}, 'Other'],
])('labels a line of type %s with %j as "%s"', (type, linked, label) => {
  expect(getBillItemTypeTranslated({ billItem: { type, ...linked } as UpcomingBillItem, intl })).toBe(label);
});

test.each([
  [
    'BILL_ITEM_TYPE_PLAN',
    { plan: { startDate: '2026-03-01T10:00Z', endDate: '2026-03-31T10:00Z' } },
    'Mar 1, 2026 – Mar 31, 2026',
  ],
  [
    'BILL_ITEM_TYPE_PLAN_ADDON',
    { planAddon: { startDate: '2026-03-01T10:00Z', endDate: '2026-03-01T11:00Z' } },
    'Mar 1, 2026',
  ],
  ['BILL_ITEM_TYPE_CUSTOM', { createDate: '2026-03-01T23:30Z' }, 'March 2, 2026 at 08:30'],
])('returns the date or billing period of a line of type %s', (type, fields, text) => {
  const billItem = { type, ...fields } as UpcomingBillItem;
  expect(getInvoiceItemDate({ billItem, intl, timezoneId: 'Asia/Tokyo' })).toBe(text);
});

test.each([
  [{ billBalanceTotal: -119 }, '€119.00'],
  [
    { billBalanceTotal: -119, billBalancesFormer: { USD: { billBalanceTotal: -2.98, billBalanceToPay: 0 } } },
    '€119.00 + $2.98',
  ],
  [{ billBalanceTotal: 0, billBalancesFormer: { USD: { billBalanceTotal: -2.98, billBalanceToPay: 0 } } }, '$2.98'],
  [{ billBalanceTotal: 24 }, '-€24.00'],
  [{}, '€0.00'],
])('formats the amount due for the balances %j as %s', (payer, text) => {
  const organization = { currencyCode: 'EUR' };
  expect(formatBillBalance({ intl, organization, payer, field: 'billBalanceTotal' })).toBe(text);
});

test.each([
  ['paid', paid('APPROVED')],
  ['sent', paid('PROCESSING')],
  ['failed', paid('FAILED')],
  ['failed', { autoChargeFailed: true }],
  ['sent', {}],
])('returns "%s" when an invoice was issued and charged with the result %j', (outcome, fields) => {
  expect(getIssuedBillOutcome({ ...issued, ...fields } as Bill)).toBe(outcome);
});

const active = { isActive: true, endDate: '2026-03-01T10:00Z', timezoneId: 'UTC' };
const issuedByItself = { ...active, isAutoFinalizeEnabled: true };
const charged = { isAutoChargeAvailable: true, paymentMethod: { label: 'Visa' } };

test.each([
  [{}, undefined, 'You will be notified when the invoice is issued.'],
  [
    active,
    /^This invoice is active. You can issue it once .* ends on Mar 1/,
    'You will be notified when the invoice is issued.',
  ],
  [{ ...active, ...charged }, /You can charge the member once/, /^Your Visa will be charged when/],
  [{ ...active, ...charged, companyRef: 'acme' }, /You can charge the company once/, /Visa/],
  [issuedByItself, /It will be issued on Mar 1/, /notified on Mar 1, 2026, 10:00/],
  [
    { ...issuedByItself, ...charged, companyRef: 'acme' },
    /The company will be charged on Mar 1/,
    /^Your Visa will be charged on Mar 1/,
  ],
  [charged, undefined, 'Your Visa will be charged when the invoice is issued.'],
  [{ ...issuedByItself, ...charged, amountWithUpcomingItems: 0 }, /It will be issued on Mar 1/, /notified on Mar 1/],
])(
  'describes a draft with %j to administrators as %s, and to its payer as %s',
  (fields, forAdministrators, forPayer) => {
    const bill = { amountWithUpcomingItems: 10, ...fields } as Bill;
    const note = getActiveBillNote({ bill, intl });
    if (forAdministrators) expect(note).toMatch(forAdministrators);
    else expect(note).toBeUndefined();
    expect(getDraftNoteForPayer({ bill, intl })).toMatch(forPayer);
  },
);

test('explains when an invoice in advance will be issued automatically', () => {
  const getNote = (billAutoFinalize: boolean, isPrepaid = true) =>
    getPrepaidNote({
      bill: { isPrepaid } as Bill,
      intl,
      payer: { billAutoFinalize, planDateStart: '2026-03-01T23:00Z', planTimezoneId: 'Asia/Tokyo' },
    });
  expect(getNote(true)).toMatch(/issued on Mar 2, 2026, 08:00/);
  expect([getNote(false), getNote(true, false)]).toEqual([undefined, undefined]);
});

test.each([
  [{}, 'notified that it', undefined],
  [{ amountWithUpcomingItems: -10 }, 'There is nothing to pay.', undefined],
  [{ hasRecipients: false }, 'The user has deleted the account', 'The user has deleted the account'],
  [{ companyRef: 'c1' }, 'Company manager will be notified', undefined],
  [
    { companyRef: 'c1', hasRecipients: false },
    'Nobody will be notified because the company',
    'Nobody was notified because the company',
  ],
])('explains who is notified when an administrator issues an invoice with %j', (fields, question, notNotified) => {
  const bill = { amountWithUpcomingItems: 10, ...fields };
  expect(
    getBillConfirmation({ action: 'issue', bill, lines: [], payer: {}, isInvoicing: true, intl, now: 0 })?.text,
  ).toContain(question);
  expect(getNoRecipientText(intl, bill)).toEqual(notNotified && expect.stringContaining(notNotified));
});

const notCharged = 'Its items will not be charged on any other invoice.';
const billedAgain = 'The subscription will still be billed when it starts.';
const march: Subscription = { planDateStart: '2026-03-01T10:00Z' };
const april: Subscription = { planDateStart: '2026-04-01T10:00Z' };
const planInMarch = { plan: { startDate: '2026-03-01T10:00Z' } };
const planInApril = { plan: { startDate: '2026-04-01T10:00Z' } };
test.each<[string, string | undefined, Partial<Parameters<typeof getBillConfirmation>[0]>, total?: number]>([
  ['a booking', notCharged, { lines: [{}], payer: april }],
  ['a plan that has started', notCharged, { lines: [planInMarch], payer: march }],
  ['a plan that starts later', billedAgain, { lines: [{}, planInApril], payer: april }],
  ['a plan that has become free', notCharged, { lines: [planInApril], payer: { ...april, planWithAddonsPrice: 0 } }],
  ['a plan that was postponed after its invoice was issued', billedAgain, { lines: [planInMarch], payer: april }],
  [
    'a plan that starts later while invoicing is off',
    undefined,
    { lines: [planInApril], payer: april, isInvoicing: false },
  ],
  [
    'a former plan while another one starts later',
    notCharged,
    { lines: [{ plan: { subscriptionRef: 'former' } }], payer: { ...april, subscriptionRef: 'next' } },
  ],
  ['a plan of an unknown payer', undefined, { lines: [planInMarch], payer: undefined }],
  ['free items', undefined, { lines: [{}], payer: march }, 0],
])(
  'if an invoice for %s is deleted or voided, the note on charging them again is: %s',
  (_, text, charges, total = 10) => {
    const now = Date.parse('2026-03-02T10:00Z');
    const ask = (action: 'delete' | 'issue' | 'void') => {
      const bill = { amountWithUpcomingItems: total };
      const question = getBillConfirmation({
        action,
        bill,
        lines: [],
        payer: {},
        isInvoicing: true,
        intl,
        now,
        ...charges,
      });
      return [notCharged, billedAgain].find((sentence) => question?.text.endsWith(sentence));
    };
    expect([ask('delete'), ask('void'), ask('issue')]).toEqual([text, text, undefined]);
  },
);
