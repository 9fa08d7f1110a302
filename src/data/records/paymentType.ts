/** How a booking, ticket, order or invoice is paid. What gateways take has types of its own, in `gateways.ts`. */
export const PAYMENT_TYPE_CARD = 'PAYMENT_TYPE_CARD';
/** Onto the company's invoice. */
export const PAYMENT_TYPE_CHARGE_CARD = 'PAYMENT_TYPE_CHARGE_CARD';
export const PAYMENT_TYPE_CREDITS_COMPANY = 'PAYMENT_TYPE_CREDITS_COMPANY';
export const PAYMENT_TYPE_CREDITS_PERSONAL = 'PAYMENT_TYPE_CREDITS_PERSONAL';
export const PAYMENT_TYPE_DAY_PASSES_COMPANY = 'PAYMENT_TYPE_DAY_PASSES_COMPANY';
export const PAYMENT_TYPE_DAY_PASSES_PERSONAL = 'PAYMENT_TYPE_DAY_PASSES_PERSONAL';
/** Outside the app. */
export const PAYMENT_TYPE_EXTERNAL = 'PAYMENT_TYPE_EXTERNAL';
export const PAYMENT_TYPE_FLOW = 'PAYMENT_TYPE_FLOW';
export const PAYMENT_TYPE_FREE = 'PAYMENT_TYPE_FREE';
/** Onto the member's own invoice. */
export const PAYMENT_TYPE_USER_BILL = 'PAYMENT_TYPE_USER_BILL';
