/** What a member or company took of its plan when subscribing. */
export interface Subscription {
  planCredits?: number | null;
  planPeriod?: string | null;
  planDateStart?: string | null;
  planDateEnd?: string | null;
  planIntervalCredits?: number | null;
  planIntervalDateStart?: string | null;
  planIntervalDateEnd?: string | null;
  planIntervalPeriod?: string | null;
  planNextIntervalDateStart?: string | null;
}
