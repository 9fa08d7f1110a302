/** Amounts refunded after a booking or ticket was cancelled or got cheaper, in main currency units. */
export interface Refund {
  credits?: number;
  dayPasses?: number;
  money?: number;
  /** Part of `money` that the payment provider can't refund, so an administrator has to pay it out. */
  moneyDue?: number;
}

/** Refund thresholds: how long before the start users can cancel with a refund. */
export const REFUND_THRESHOLD_ZERO_MINUTES = 'zeroMinutes';
export const REFUND_THRESHOLD_FIFTEEN_MINUTES = 'fifteenMinutes';
export const REFUND_THRESHOLD_THIRTY_MINUTES = 'thirtyMinutes';
export const REFUND_THRESHOLD_ONE_HOUR = 'oneHour';
export const REFUND_THRESHOLD_TWO_HOURS = 'twoHours';
export const REFUND_THRESHOLD_FOUR_HOURS = 'fourHours';
export const REFUND_THRESHOLD_SIX_HOURS = 'sixHours';
export const REFUND_THRESHOLD_TWELVE_HOURS = 'twelveHours';
export const REFUND_THRESHOLD_ONE_DAY = 'oneDay';
export const REFUND_THRESHOLD_TWO_DAYS = 'twoDays';
export const REFUND_THRESHOLD_NO_REFUND = 'noRefund';

/** In the order of the select options. */
export const REFUND_THRESHOLD_ARRAY = [
  REFUND_THRESHOLD_ZERO_MINUTES,
  REFUND_THRESHOLD_FIFTEEN_MINUTES,
  REFUND_THRESHOLD_THIRTY_MINUTES,
  REFUND_THRESHOLD_ONE_HOUR,
  REFUND_THRESHOLD_TWO_HOURS,
  REFUND_THRESHOLD_FOUR_HOURS,
  REFUND_THRESHOLD_SIX_HOURS,
  REFUND_THRESHOLD_TWELVE_HOURS,
  REFUND_THRESHOLD_ONE_DAY,
  REFUND_THRESHOLD_TWO_DAYS,
  REFUND_THRESHOLD_NO_REFUND,
] as const;

export type RefundThreshold = (typeof REFUND_THRESHOLD_ARRAY)[number];
