import { createIntl } from 'react-intl';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { type AnyTransaction, describeTransaction } from './describeTransaction';
import { getSortedBalanceHistoryByDate } from './getSortedBalanceHistoryByDate';
import { getTransactionMoneyTypeTranslation } from './moneyTransactions';

const intl = createIntl({ locale: 'en' });
const anna = { userCreatedBy: { id: 'anna', name: 'Anna', surname: 'Keller' } };

test.each([
  ['CREDITS_TYPE_BOOKING', { roomBooking: { room: { title: 'Pier' } } }, 'Booking Pier', false],
  ['CREDITS_TYPE_BOOKING', {}, 'Booking', false],
  ['CREDITS_TYPE_DESK_BOOKING', {}, 'Booking', false],
  ['CREDITS_TYPE_BOOKING_REFUND', {}, 'Canceled Booking', true],
  ['CREDITS_TYPE_BOOKING_REFUND', { roomBooking: { deleteDate: '2027-06-16' } }, 'Canceled Booking', true],
  ['CREDITS_TYPE_BOOKING_REFUND', { roomBooking: { room: { title: 'Pier' } } }, 'Booking Pier', true],
  ['CREDITS_TYPE_EVENT_USER', { eventUser: { event: { title: 'Sailing' } } }, 'Sailing Ticket', false],
  ['CREDITS_TYPE_EVENT_USER', {}, 'Tickets', false],
  ['CREDITS_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL', {}, 'Added ∙ Plan', true],
  ['CREDITS_TYPE_PURCHASE_ALLOCATION', { status: 'APPROVED' }, 'Purchased', true],
  ['CREDITS_TYPE_PURCHASE_ALLOCATION', { status: 'COMPLETED' as never }, 'Purchased', true],
  ['CREDITS_TYPE_PURCHASE_ALLOCATION', { status: 'PROCESSING' }, 'Processing', false],
  ['CREDITS_TYPE_PURCHASE_ALLOCATION', { status: 'FAILED' }, 'Failed', false],
  ['CREDITS_TYPE_SERVICE_APPLICATION', { order: { product: { title: 'Tea' }, productOption: {} } }, 'Tea', false],
  [
    'CREDITS_TYPE_SERVICE_APPLICATION',
    { order: { product: { title: 'Tea' }, productOption: { title: 'Mint' } } },
    'Tea (Mint)',
    false,
  ],
  ['CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING', { ...anna, description: 'Sorry' }, 'Sorry ∙ Anna Keller', true],
  ['CREDITS_TYPE_CHARGE_ADMIN_PERMANENT', { ...anna, description: '' }, 'Charged ∙ Anna Keller', false],
  ['CREDITS_TYPE_CHARGE_ADMIN_PERMANENT', { userCreatedBy: { id: 'x', name: ' ' } }, 'Charged ∙ Administrator', false],
  ['CREDITS_TYPE_OF_TOMORROW', {}, 'Transaction', false],
  ['DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING', anna, 'Added ∙ Anna Keller', true],
  ['DAY_PASSES_TYPE_DESK_BOOKING_REFUND', {}, 'Canceled Booking', false],
])('labels the transaction %s with %j as "%s"', (type, fields, label, isIncoming) => {
  const transaction = { type: `TRANSACTION_${type}`, amount: -1.5, ...fields } as unknown as AnyTransaction;
  const value = type.startsWith('CREDITS') ? '1.5 ☆' : '1.5 day passes';
  expect(describeTransaction(intl, transaction)).toMatchObject({ label, isIncoming, value });
});

test('names the user who has created a booking, but not one who has only extended it', () => {
  const getNote = (userCreator: object) => {
    const transaction = { ...anna, type: 'TRANSACTION_CREDITS_TYPE_BOOKING', amount: -1, roomBooking: { userCreator } };
    const { creatorNote } = describeTransaction(intl, transaction as unknown as AnyTransaction);
    return creatorNote && intl.formatMessage(creatorNote, { userName: 'Anna' });
  };
  expect(getNote({ id: 'anna' })).toBe('This booking was created by Anna.');
  expect(getNote({ id: 'ben' })).toBeUndefined();
});

const card = { type: 'BOOKING_PAYMENT_CARD', paymentType: 'STRIPE_PAYMENT_TYPE', status: 'APPROVED' };
const outside = { type: 'BOOKING_PAYMENT_CASH', paymentType: 'EXTERNAL_PAYMENT_TYPE', status: 'APPROVED' };

test.each([
  [card, 'Payment Gateway ∙ Paid'],
  [{ ...card, paymentMethodLabel: 'Visa 4242' }, 'Visa 4242 ∙ Paid'],
  [{ ...card, refund: {} }, 'Payment Gateway ∙ Refund Initiated'],
  [{ ...card, type: 'TRANSACTION_MONEY_TYPE_REFUND', refund: {} }, 'Payment Gateway ∙ Initiated'],
  [{ ...card, status: 'LATER' }, 'Payment Gateway'],
  [{ ...card, paymentType: 'PAYMENT_TYPE_STRIPE' }, 'Type of payment not supported'],
  [outside, 'External'],
  [{ ...outside, status: 'CANCELED' }, 'External ∙ Canceled'],
])('describes the payment of %j as "%s"', (transaction, means) => {
  const money = { amount: -5, currency: 'EUR', ...transaction } as AnyTransaction;
  expect(describeTransaction(intl, money)).toMatchObject({ means, value: '-€5.00', isIncoming: false });
});

test.each<[string, Partial<TransactionMoney> | undefined]>([
  ['Transaction', undefined],
  ['Transaction', { type: 'SOMETHING_NEW' as TransactionMoney['type'] }],
  ['Booking Loft', { type: 'BOOKING_PAYMENT_CASH', roomBooking: { room: { title: 'Loft' } } }],
  ['Booking', { type: 'BOOKING_PAYMENT_CARD' }],
  ['Booking', { type: 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD', deskBooking: {} }],
  ['Invoice', { type: 'INVOICE_PAYMENT_CARD' }],
  ['Credits (5 ☆)', { type: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD', creditOption: { amount: 5 } }],
  ['Credits', { type: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD' }],
  ['Subscription', { type: 'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD' }],
  ['Tickets', { type: 'TRANSACTION_MONEY_TYPE_EVENT_USER_CARD', eventUser: { event: { title: '' } } }],
  [
    'Coffee (Large)',
    {
      type: 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD',
      order: { product: { title: 'Coffee' }, productOption: { title: 'Large' }, quantity: 1 },
    },
  ],
  ['Product', { type: 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD' }],
])('returns the title "%s" for the transaction %j', (title, transaction) => {
  expect(getTransactionMoneyTypeTranslation({ intl, transaction })).toBe(title);
});

test('sorts transactions by date, latest first, then by id', () => {
  const transactions = ['2026-03-01T10:00:00Z a', '2026-03-01T12:00:00+02:00 b', '2026-03-02T00:00:00Z c'].map(
    (text) => {
      const [date = '', id = ''] = text.split(' ');
      return { date, id };
    },
  );
  expect(getSortedBalanceHistoryByDate(transactions).map(({ id }) => id)).toEqual(['c', 'b', 'a']);
});
