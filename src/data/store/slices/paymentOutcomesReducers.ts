import { getServerTime } from '@/data/api/serverClock';
import { isSameId } from '@/data/comparison/ids';
import { MINUTE } from '@/data/dates/durations';
import type { ReportedPaymentOutcome } from '@/data/records/reportedPaymentOutcome';
import { PAYMENT_OUTCOME_REPORTED } from '../actions/paymentOutcomes';
import { FETCH_PLAN_SUBSCRIBE_SUCCESS } from '../actions/plans';
import { defineSlice, SETTINGS_USER_REF_RESET } from '../defineSlice';

/** Payments that aren't confirmed within this time have expired. */
export const PAYMENT_TIME = 15 * MINUTE;

export const isPaymentOutcomeCurrent = ({ date }: ReportedPaymentOutcome) => date > getServerTime() - PAYMENT_TIME;

/** Reported outcomes of payments, also after a restart or crash: otherwise the user could pay twice. */
export const paymentOutcomesReducers = defineSlice<{ reports: ReportedPaymentOutcome[] }>({
  name: 'paymentOutcomesReducers',
  initial: { reports: [] },
  resetBy: [SETTINGS_USER_REF_RESET],
  deviceOnly: { reports: { key: 'requestId', owner: 'userRef' } },
  on: (on) => {
    on(PAYMENT_OUTCOME_REPORTED, ({ reports }, { report }) => ({
      reports: [
        ...reports.filter((each) => isPaymentOutcomeCurrent(each) && each.requestId !== report.requestId),
        report,
      ],
    }));
    // A new purchase has a new payment, so earlier reports no longer apply.
    on(FETCH_PLAN_SUBSCRIBE_SUCCESS, ({ reports }, { payload: { company, membership } }) => ({
      reports: reports.filter(({ subscriberRef }) => !isSameId(subscriberRef, (company ?? membership)?.id)),
    }));
  },
});
