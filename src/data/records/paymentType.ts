/** How a booking, ticket, order or invoice is paid. Payment types of gateways are in `gateways.ts`. */
export const PAYMENT_TYPE_CARD = 'PAYMENT_TYPE_CARD';
/** On the company's invoice. */
export const PAYMENT_TYPE_CHARGE_CARD = 'PAYMENT_TYPE_CHARGE_CARD';
export const PAYMENT_TYPE_CREDITS_COMPANY = 'PAYMENT_TYPE_CREDITS_COMPANY';
export const PAYMENT_TYPE_CREDITS_PERSONAL = 'PAYMENT_TYPE_CREDITS_PERSONAL';
export const PAYMENT_TYPE_DAY_PASSES_COMPANY = 'PAYMENT_TYPE_DAY_PASSES_COMPANY';
export const PAYMENT_TYPE_DAY_PASSES_PERSONAL = 'PAYMENT_TYPE_DAY_PASSES_PERSONAL';
/** Outside of the app, for example in cash. */
export const PAYMENT_TYPE_EXTERNAL = 'PAYMENT_TYPE_EXTERNAL';
export const PAYMENT_TYPE_FLOW = 'PAYMENT_TYPE_FLOW';
export const PAYMENT_TYPE_FREE = 'PAYMENT_TYPE_FREE';
/** On the member's own invoice. */
export const PAYMENT_TYPE_USER_BILL = 'PAYMENT_TYPE_USER_BILL';
