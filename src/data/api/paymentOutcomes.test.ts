import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import { PAYMENT_OUTCOME_REPORTED } from '@/data/store/actions/paymentOutcomes';
import { createStore } from '@/data/store/createStore';
import { getPageRefetchCount } from './pageRefetches';
import { applyPaymentOutcomes, storePaymentOutcome } from './paymentOutcomes';
import { setAppStore } from './session';

jest.useFakeTimers();

const getBooking = (requestId: string) => ({
  transaction: { money: { amount: 6, currencyCode: 'EUR', status: 'PENDING', payment: { requestId } } },
});

test('refetches the open pages when they show an unconfirmed payment from before a restart', () => {
  const store = createStore();
  setAppStore(store);
  const restored: ReportedPaymentOutcome = { requestId: 'before', status: 'PROCESSING', date: Date.now() };
  store.dispatch(PAYMENT_OUTCOME_REPORTED({ report: restored }));

  const countRefetches = (body: object) => {
    const count = getPageRefetchCount();
    applyPaymentOutcomes(body);
    jest.advanceTimersByTime(60_000);
    return getPageRefetchCount() - count;
  };
  expect(countRefetches([getBooking('before'), getBooking('before')])).toBe(1);
  expect(countRefetches([getBooking('another')])).toBe(0);
});

test('does not refetch pages when the payment was reported since the app started', () => {
  setAppStore(createStore());
  storePaymentOutcome({ requestId: 'since', status: 'PROCESSING' });
  const count = getPageRefetchCount();
  applyPaymentOutcomes(getBooking('since'));
  jest.advanceTimersByTime(60_000);
  expect(getPageRefetchCount()).toBe(count);
});
