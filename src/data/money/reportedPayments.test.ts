import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import { withPaymentOutcomes } from './reportedPayments';

const report: ReportedPaymentOutcome = { requestId: 'r1', status: 'PROCESSING', date: 0 };
const failure: ReportedPaymentOutcome = { ...report, status: 'FAILED' };
const money = { amount: 6, currencyCode: 'EUR' };
const payment = { requestId: 'r1', url: 'https://pay.example/r1' };
const getBooking = (status: string, rest = {}) => ({ id: 'b1', transaction: { money: { ...money, status, ...rest } } });
const pending = getBooking('PENDING', { payment });

test('applies the reported status to a pending payment, and removes its payment link', () => {
  const reported = withPaymentOutcomes({ bookings: [pending], ticket: { paymentRequestId: 'r1' } }, [report]);
  expect(reported).toEqual({
    bookings: [getBooking('PROCESSING', { isUnconfirmed: true })],
    ticket: { paymentRequestId: undefined },
  });
  expect(withPaymentOutcomes(pending, [failure])).toEqual({
    ...getBooking('FAILED', { isUnconfirmed: true }),
    deleteDate: '1970-01-01T00:00:00.000Z',
  });
});

test.each([
  ['another payment is pending', getBooking('PENDING', { payment: { ...payment, requestId: 'r2' } })],
  ['the payment was approved', getBooking('APPROVED')],
  ['the payment has failed', getBooking('FAILED')],
])('ignores a reported payment when %s', (_, booking) => {
  const body = { bookings: [booking] };
  expect(withPaymentOutcomes(body, [report])).toBe(body);
  expect(withPaymentOutcomes(body, [failure])).toBe(body);
});

test('marks a subscription purchase as reported after a payment, and ends it after a failure', () => {
  const member = { id: 3, isSubscriptionPurchaseInProcess: true };
  const colleague = { id: 4, isSubscriptionPurchaseInProcess: true };
  const apply = (each: ReportedPaymentOutcome) =>
    withPaymentOutcomes([member, colleague], [{ ...each, subscriberRef: '3' }]);
  expect(apply(report)).toEqual([{ ...member, isSubscriptionPurchaseReported: true }, colleague]);
  expect(apply(failure)).toEqual([{ ...member, isSubscriptionPurchaseInProcess: false }, colleague]);
});
