import { createIntl } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';
import { REFUND_THRESHOLD_ARRAY } from '@/data/records/refund';
import { describeRefund } from './describeRefund';
import { getEventRefundLabel, getRefundText, isEventRefundThresholdPassed } from './refunds';

const intl = createIntl({ locale: 'en' });

test('formats the refund thresholds of events', () => {
  expect(REFUND_THRESHOLD_ARRAY.map((threshold) => getEventRefundLabel(intl, threshold))).toEqual([
    'Before the Start',
    '15 minutes',
    '30 minutes',
    '1 hour',
    '2 hours',
    '4 hours',
    '6 hours',
    '12 hours',
    '1 day',
    '2 days',
    'No Refund',
  ]);
});

test.each([
  ['can', '11:00:00.000', 'oneHour'],
  ['can no longer', '11:00:00.001', 'oneHour'],
  ['can', '12:00:00.000', 'zeroMinutes'],
  ['can no longer', '12:00:00.001', 'zeroMinutes'],
  ['can', '11:59:00.000', undefined],
  ['can no longer', '00:00:00.000', 'noRefund'],
])(
  'a ticket for an event at noon %s be refunded at %s when the refund threshold is %s',
  (ability, now, refundThreshold) => {
    const event = { refundThreshold, startDate: '2024-05-15T12:00:00.000Z' };
    const at = Date.parse(`2024-05-15T${now}Z`);
    expect(isEventRefundThresholdPassed({ event }, at)).toBe(ability !== 'can');
    expect(isEventRefundThresholdPassed({ event: { ...event, cancelDate: event.startDate } }, at)).toBe(false);
  },
);

const irreversible = 'This action is irreversible.';
const eligible = 'You may be eligible for a refund.';
const billItem: BillItem = { id: 'i1', billRef: 'b1', grossAmount: 10, currencyCode: 'EUR' };

test.each([
  ['an invoice', 'PAYMENT_TYPE_USER_BILL', { billItem }, eligible, 'The payment will not be refunded.'],
  ['an invoice without an item', 'PAYMENT_TYPE_USER_BILL', {}, irreversible, irreversible],
  ['a card payment', 'PAYMENT_TYPE_STRIPE_CARD', {}, eligible, 'The payment will not be refunded.'],
  [
    'credits',
    'PAYMENT_TYPE_CREDITS_PERSONAL',
    { transaction: { credits: { amount: -2 } } },
    eligible,
    'No credits will be refunded.',
  ],
  [
    'day passes',
    'PAYMENT_TYPE_DAY_PASSES_COMPANY',
    { transaction: { dayPasses: { amount: -1 } } },
    eligible,
    'No day passes will be refunded.',
  ],
  [
    'a payment of zero credits',
    'PAYMENT_TYPE_CREDITS_COMPANY',
    { transaction: { credits: { amount: 0 } } },
    irreversible,
    irreversible,
  ],
  ['an unknown amount of credits', 'PAYMENT_TYPE_CREDITS_COMPANY', {}, eligible, 'No credits will be refunded.'],
  [
    'a pending card payment',
    'PAYMENT_TYPE_STRIPE',
    { transaction: { money: { amount: 10, currencyCode: 'EUR', status: 'PENDING' as const } } },
    irreversible,
    irreversible,
  ],
  ['a payment outside the app', 'PAYMENT_TYPE_EXTERNAL', {}, irreversible, irreversible],
  ['a free booking', 'PAYMENT_TYPE_FREE', {}, irreversible, irreversible],
])('explains before a cancellation whether %s will be refunded', (_, paymentType, paid, before, after) => {
  const getText = (isOwn: boolean, thresholdPassed: boolean) =>
    getRefundText({ intl, isOwn, paymentType, ...paid, thresholdPassed });
  expect([getText(true, false), getText(true, true)]).toEqual([before, after]);
  // The payment of another user.
  expect(getText(false, false)).toBe(before === eligible ? 'The payment may be refunded.' : before);
  expect(getText(false, true)).toBe(after);
});

test.each([
  ['credits and money', { credits: 2, money: 10 }, 'EUR', '2 ☆ successfully refunded.'],
  ['day passes', { dayPasses: 1 }, undefined, '1 day pass successfully refunded.'],
  ['money', { credits: 0, money: 10.5 }, 'EUR', '€10.50 refund initiated.'],
  ['money in an unknown currency', { money: 10.5 }, undefined, '10.5 refund initiated.'],
  ['money that an admin has to pay out', { money: 10.5, moneyDue: 10.5 }, 'EUR', 'A refund of €10.50 is due.'],
  [
    'money that is partly paid out by an admin',
    { money: 0.3, moneyDue: 0.1 },
    'EUR',
    '€0.20 refund initiated. A refund of €0.10 is due.',
  ],
  ['no amounts', {}, 'EUR', undefined],
  ['no data from the server', null, 'EUR', undefined],
])('describes a refund with %s', (_, refund, currencyCode, text) => {
  expect(describeRefund({ currencyCode, intl, refund })).toBe(text);
});
