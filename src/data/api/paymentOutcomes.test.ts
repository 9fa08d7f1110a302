import { MINUTE } from '@/data/dates/durations';
import { PAYMENT_OUTCOME_REPORTED } from '@/data/store/actions/paymentOutcomes';
import { type AppStore, createStore } from '@/data/store/createStore';
import { getPageRefetchCount, subscribeToPageRefetches } from './pageRefetches';
import { applyPaymentOutcomes, storePaymentOutcome } from './paymentOutcomes';
import { setAppStore } from './session';

jest.useFakeTimers();

/** Opens a page with a balance, and returns how often it refetches in this time. */
function countRefetches(time: number) {
  const count = getPageRefetchCount();
  const fetchBalance = () => applyPaymentOutcomes({ creditsBalance: 24 });
  const closePage = subscribeToPageRefetches(fetchBalance);
  fetchBalance();
  jest.advanceTimersByTime(time);
  closePage();
  return getPageRefetchCount() - count;
}

let store: AppStore;
beforeEach(() => {
  store = createStore();
  setAppStore(store);
});

type Report = Parameters<typeof storePaymentOutcome>[0];

const restoreFromDevice = (report: Report) =>
  store.dispatch(PAYMENT_OUTCOME_REPORTED({ report: { ...report, date: Date.now() } }));

test.each<[string, Report['status'], (report: Report) => void]>([
  ['the app was closed while the payment page was open', undefined, restoreFromDevice],
  ['the app was restarted after the payment', 'PROCESSING', restoreFromDevice],
  ['the form was closed before the payment', undefined, storePaymentOutcome],
])('refetches the open pages until the payment expires when %s', (requestId, status, addPayment) => {
  addPayment({ requestId, status });
  expect(countRefetches(MINUTE)).toBeGreaterThan(2);
  expect(countRefetches(30 * MINUTE)).toBeLessThan(10);
  expect(countRefetches(30 * MINUTE)).toBe(0);
});

test('does not refetch pages when the payment was reported since the app started', () => {
  storePaymentOutcome({ requestId: 'since', status: 'PROCESSING' });
  expect(countRefetches(MINUTE)).toBe(0);
});
