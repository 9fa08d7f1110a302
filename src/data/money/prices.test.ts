import { createIntl } from 'react-intl';
import type { Transaction } from '@/data/records/transaction';
import { transactionMoneyStatusIsPending } from './moneyTransactions';
import * as paymentTypes from './paymentTypes';
import * as prices from './prices';

const intl = createIntl({ locale: 'en' });

test.each([
  ['PAYMENT_TYPE_CHARGE_CARD', 'Bill Immediate'],
  ['PAYMENT_TYPE_CARD', 'Card'],
  ['PAYMENT_TYPE_STRIPE', 'Card NotSaved Savable'],
  ['PAYMENT_TYPE_PAYPAL', 'Card NotSaved'],
  ['PAYMENT_TYPE_STRIPE_CARD', 'Card Immediate Saved'],
  ['PAYMENT_TYPE_CREDITS_COMPANY', 'Credits Immediate'],
  ['PAYMENT_TYPE_EXTERNAL', 'External Immediate'],
  ['PAYMENT_TYPE_FREE', 'Immediate'],
  ['PAYMENT_TYPE_OF_TOMORROW', ''],
  [undefined, ''],
])('classifies the payment type %s as "%s"', (paymentType, kinds) => {
  const matching = Object.entries(paymentTypes).filter(([, matches]) => matches(paymentType));
  expect(matching.map(([name]) => name.replace('paymentTypeIs', '')).sort()).toEqual(
    kinds.split(' ').filter(Boolean).sort(),
  );
});

const paid: Transaction = {
  money: { amount: 12, currencyCode: 'EUR', status: 'APPROVED' },
  credits: { amount: -2.5 },
  dayPasses: { amount: -1 },
};

test.each([
  ['PAYMENT_TYPE_STRIPE_CARD', paid, '€12.00'],
  ['PAYMENT_TYPE_EXTERNAL', paid, '€12.00'],
  ['PAYMENT_TYPE_CREDITS_PERSONAL', paid, '2.5 ☆'],
  ['PAYMENT_TYPE_DAY_PASSES_COMPANY', paid, '1 day pass'],
  ['PAYMENT_TYPE_USER_BILL', paid, undefined],
  ['PAYMENT_TYPE_FREE', paid, undefined],
  ['PAYMENT_TYPE_OF_TOMORROW', paid, '€12.00'],
  ['PAYMENT_TYPE_CARD', { credits: paid.credits }, undefined],
  ['PAYMENT_TYPE_CREDITS_PERSONAL', undefined, undefined],
])('formats the price of a payment with %s', (paymentType, transaction, price) => {
  expect(prices.getPaymentPrice({ intl, paymentType, transaction })).toBe(price);
});

test('formats the price of an invoice line for payments by invoice', () => {
  const billItem = { grossAmount: 1200, currencyCode: 'JPY' };
  expect(prices.getPaymentPrice({ billItem, intl, paymentType: 'PAYMENT_TYPE_CHARGE_CARD' })).toBe('¥1,200');
});

test('formats credits with up to 3 decimals', () => {
  expect([12, 1.5, 2.3456, 1000, -0.0001, -2.5].map(prices.formatCredits)).toEqual([
    '12 ☆',
    '1.5 ☆',
    '2.346 ☆',
    '1000 ☆',
    '0 ☆',
    '-2.5 ☆',
  ]);
});

test.each([
  [1.005, 'EUR', 1.01],
  [-1.005, 'EUR', -1],
  [2.5, 'JPY', 3],
  [-2.5, 'JPY', -2],
  [1.0005, 'KWD', 1.001],
  [1e-7, 'EUR', 0],
  [0.35 * 3 * 1.1, 'EUR', 1.16],
])('rounds %d %s to %d', (price, currencyCode, rounded) => {
  expect(prices.getPriceRoundedToCurrencyFraction(price, currencyCode)).toBe(rounded);
});

test('returns the short symbol of a currency', () => {
  const getSymbol = (currencyCode: string) => prices.getCurrencySymbolByCurrencyCode({ currencyCode, intl });
  expect(['USD', 'CAD', 'UAH', 'CHF'].map(getSymbol)).toEqual(['$', '$', '₴', 'CHF']);
});

test('a payment is pending until it is approved', () => {
  const isPending = (status: 'APPROVED' | 'PENDING' | 'PROCESSING') =>
    transactionMoneyStatusIsPending({ money: { amount: 1, currencyCode: 'EUR', status } });
  expect([isPending('PENDING'), isPending('PROCESSING'), isPending('APPROVED')]).toEqual([true, true, false]);
  expect(transactionMoneyStatusIsPending({})).toBe(false);
});
