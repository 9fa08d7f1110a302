/** What the server gives back when a booking or ticket is cancelled or gets cheaper, in major units of the payment's currency. */
export interface Refund {
  credits?: number;
  dayPasses?: number;
  money?: number;
  /** What of the money no payment service gives back: somebody who runs the location has to pay it out. */
  moneyDue?: number;
}

/** How long before the start a payment is given back. */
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

/** In the order in which pickers list the choices. */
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
