import { withReportedPayments } from '@/data/money/reportedPayments';
import type { PaymentReport } from '@/data/records/paymentReport';
import { PAYMENT_REPORTED } from '@/data/store/actions/paymentReports';
import { isReportCurrent } from '@/data/store/slices/paymentReportsReducers';
import { getServerTime } from './serverClock';
import { getAppStore } from './session';

/*
 * Payment providers redirect the user back to the app before the server gets their confirmation. Until then, all records
 * have the outcome that the provider has reported.
 */

/** Stores the outcome of a payment, and applies it to the records in the store. */
export function reportPayment(report: Omit<PaymentReport, 'date' | 'userRef'>) {
  const session = getAppStore();
  const userRef = session?.getState().settingsReducers.settings.userRef;
  session?.dispatch(PAYMENT_REPORTED({ report: { ...report, date: getServerTime(), userRef } }));
}

/** Applies the reported outcomes to the records in a response. */
export const applyPaymentReports = <Body>(body: Body): Body =>
  withReportedPayments(body, getAppStore()?.getState().paymentReportsReducers.reports.filter(isReportCurrent) ?? []);
