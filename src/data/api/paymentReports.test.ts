import type { PaymentReport } from '@/data/records/paymentReport';
import { PAYMENT_REPORTED } from '@/data/store/actions/paymentReports';
import { createStore } from '@/data/store/createStore';
import { countPageRefetches } from './pageRefetches';
import { applyPaymentReports, reportPayment } from './paymentReports';
import { setAppStore } from './session';

jest.useFakeTimers();

const getBooking = (requestId: string) => ({
  transaction: { money: { amount: 6, currencyCode: 'EUR', status: 'PENDING', payment: { requestId } } },
});

test('refetches the open pages when they show an unconfirmed payment from before a restart', () => {
  const store = createStore();
  setAppStore(store);
  const restored: PaymentReport = { requestId: 'before', status: 'PROCESSING', date: Date.now() };
  store.dispatch(PAYMENT_REPORTED({ report: restored }));

  const countRefetches = (body: object) => {
    const count = countPageRefetches();
    applyPaymentReports(body);
    jest.advanceTimersByTime(60_000);
    return countPageRefetches() - count;
  };
  expect(countRefetches([getBooking('before'), getBooking('before')])).toBe(1);
  expect(countRefetches([getBooking('another')])).toBe(0);
});

test('does not refetch pages when the payment was reported since the app started', () => {
  setAppStore(createStore());
  reportPayment({ requestId: 'since', status: 'PROCESSING' });
  const count = countPageRefetches();
  applyPaymentReports(getBooking('since'));
  jest.advanceTimersByTime(60_000);
  expect(countPageRefetches()).toBe(count);
});
