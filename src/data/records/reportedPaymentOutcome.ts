/**
 * The outcome of a payment as its provider has reported it to the app. The server may not have the provider's
 * confirmation yet.
 */
export interface ReportedPaymentOutcome {
  /** The payment request at the provider. */
  requestId: string;
  /** Undefined until the provider has reported the outcome, for example while its payment page is open. */
  status?: 'PROCESSING' | 'FAILED';
  /** When the payment page was opened or the outcome reported, in milliseconds since the epoch, by the server's clock. */
  date: number;
  /** The member or company that bought a plan: their record doesn't name the payment request. */
  subscriberRef?: string;
  userRef?: string;
}
