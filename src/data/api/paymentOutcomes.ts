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

/**
 * Stores a payment when its page opens, and again with the reported outcome, which is applied to the records in the store.
 */
export function storePaymentOutcome(report: Omit<ReportedPaymentOutcome, 'date' | 'userRef'>) {
  if (report.status) polledPaymentIds.add(report.requestId);
  const store = getAppStore();
  const userRef = store?.getState().settingsReducers.settings.userRef;
  store?.dispatch(PAYMENT_OUTCOME_REPORTED({ report: { ...report, date: getServerTime(), userRef } }));
}

/** Applies the reported outcomes to the records in a response. */
export function applyPaymentOutcomes<Body>(body: Body): Body {
  const reports = getAppStore()?.getState().paymentOutcomesReducers.reports.filter(isPaymentOutcomeCurrent) ?? [];
  scheduleRefetch(reports.filter(({ requestId }) => !polledPaymentIds.has(requestId)));
  return withPaymentOutcomes(body, reports);
}

/**
 * Makes the open pages refetch until these payments expire, because nothing polls them: the app was restarted, or the form
 * closed before the outcome was reported. All pages refetch, because payments also change balances.
 */
function scheduleRefetch(payments: ReportedPaymentOutcome[]) {
  if (payments.length === 0 || refetchTimer) return;
  // Back off, because bank transfers can take longer.
  const age = getServerTime() - Math.max(...payments.map(({ date }) => date));
  refetchTimer = setTimeout(
    () => {
      refetchTimer = undefined;
      refetchPages();
    },
    REFETCH_DELAY + age / 2,
  );
}
