import { query } from '@/data/api/path';
import {
  PAYMENT_TYPE_FONDY,
  PAYMENT_TYPE_KAKAOPAY,
  PAYMENT_TYPE_MERCADOPAGO,
  PAYMENT_TYPE_PAYBOX,
  PAYMENT_TYPE_PAYPAL,
  PAYMENT_TYPE_PAYSTACK,
  PAYMENT_TYPE_STRIPE,
  PAYMENT_TYPE_TAP,
  PAYMENT_TYPE_WAYFORPAY,
} from '@/data/records/paymentType';

const paymentPages: Record<string, string> = {
  [PAYMENT_TYPE_FONDY]: 'fondy',
  [PAYMENT_TYPE_KAKAOPAY]: 'kakaopay',
  [PAYMENT_TYPE_MERCADOPAGO]: 'mercadopago',
  [PAYMENT_TYPE_PAYBOX]: 'paybox',
  [PAYMENT_TYPE_PAYPAL]: 'paypal',
  [PAYMENT_TYPE_PAYSTACK]: 'paystack',
  [PAYMENT_TYPE_STRIPE]: 'stripe',
  [PAYMENT_TYPE_TAP]: 'tap',
  [PAYMENT_TYPE_WAYFORPAY]: 'wayforpay',
};

const setupPages: Record<string, string> = {
  fondy: 'fondy/setup',
  stripe: 'stripe/setup',
  wayforpay: 'wayforpay/add',
};

/** Where the payer pays at a gateway; other payment types have no such page. */
export function getPaymentUrlByPaymentMethodType(
  intl: { locale: string },
  paymentsRequestId: string,
  paymentType: string,
  networkPaymentUrl: string,
): string | undefined {
  const page = paymentPages[paymentType];
  // The gateway knows phones by this one name.
  const platform = paymentType === PAYMENT_TYPE_KAKAOPAY ? 'android' : undefined;
  return page && `${networkPaymentUrl}/payments/${page}${query({ paymentsRequestId, locale: intl.locale, platform })}`;
}

/** Where a card is kept for later payments. */
export function getSetupUrlByPaymentMethodType(
  intl: { locale: string },
  paymentMethodSetupId: string,
  setupType: string,
  networkPaymentUrl: string,
): string | undefined {
  const page = setupPages[setupType];
  return page && `${networkPaymentUrl}/payments/${page}${query({ paymentMethodSetupId, locale: intl.locale })}`;
}
