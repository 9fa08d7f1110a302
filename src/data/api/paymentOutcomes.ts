import { withPaymentOutcomes } from '@/data/money/reportedPayments';
import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import { PAYMENT_OUTCOME_REPORTED } from '@/data/store/actions/paymentOutcomes';
import { isPaymentOutcomeCurrent } from '@/data/store/slices/paymentOutcomesReducers';
import { refetchPages } from './pageRefetches';
import { getServerTime } from './serverClock';
import { getAppStore } from './session';

/*
 * Payment providers redirect the user back to the app before the server gets their confirmation. Until then, all records
 * have the outcome that the provider has reported.
 */

const REFETCH_DELAY = 5000;

/** Payments that were reported since the app started: `usePayment` polls their records. */
const polledPaymentIds = new Set<string>();
let refetchTimer: ReturnType<typeof setTimeout> | undefined;

/** Stores the outcome of a payment, and applies it to the records in the store. */
export function storePaymentOutcome(report: Omit<ReportedPaymentOutcome, 'date' | 'userRef'>) {
  polledPaymentIds.add(report.requestId);
  const store = getAppStore();
  const userRef = store?.getState().settingsReducers.settings.userRef;
  store?.dispatch(PAYMENT_OUTCOME_REPORTED({ report: { ...report, date: getServerTime(), userRef } }));
}

/**
 * Applies the reported outcomes to the records in a response. After a restart, the page that shows an unconfirmed payment
 * refetches until the server has its confirmation.
 */
export function applyPaymentOutcomes<Body>(body: Body): Body {
  const reports = getAppStore()?.getState().paymentOutcomesReducers.reports.filter(isPaymentOutcomeCurrent) ?? [];
  const isPolled = reports.every(({ requestId }) => polledPaymentIds.has(requestId));
  const reported = withPaymentOutcomes(body, reports);
  if (reported !== body && !isPolled) {
    // Back off, because bank transfers can take longer.
    const age = getServerTime() - Math.max(...reports.map(({ date }) => date));
    clearTimeout(refetchTimer);
    refetchTimer = setTimeout(refetchPages, REFETCH_DELAY + age / 10);
  }
  return reported;
}
