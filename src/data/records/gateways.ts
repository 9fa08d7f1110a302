import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { IntegrationService } from './integrationServices';

export interface Gateway {
  service: IntegrationService;
  /** Payment type of payments at this gateway. For saved cards, `_CARD` is appended. */
  paymentType: `PAYMENT_TYPE_${string}`;
  /** Folder of the payment page, and the gateway's name in the API. */
  page: string;
  /** Page for saving a card or bank account. Undefined if the gateway can't save any. */
  setupPage?: string;
  /** Label for gateways that users choose by name, because they have an account there. */
  name?: string | MessageDescriptor;
  /** The only platform name that the gateway accepts for phones. */
  platform?: 'android';
}

/** Payment gateways that locations can connect, in the order in which checkouts list them. */
export const gateways: Gateway[] = [
  { service: 'STRIPE', paymentType: 'PAYMENT_TYPE_STRIPE', page: 'stripe', setupPage: 'setup' },
  { service: 'PAYPAL', paymentType: 'PAYMENT_TYPE_PAYPAL', page: 'paypal', name: 'PayPal' },
  { service: 'FONDY', paymentType: 'PAYMENT_TYPE_FONDY', page: 'fondy', setupPage: 'setup' },
  { service: 'FREEDOMPAY', paymentType: 'PAYMENT_TYPE_PAYBOX', page: 'paybox' },
  {
    service: 'KAKAOPAY',
    paymentType: 'PAYMENT_TYPE_KAKAOPAY',
    page: 'kakaopay',
    name: defineMessage({ defaultMessage: 'KakaoPay' }),
    platform: 'android',
  },
  { service: 'MERCADOPAGO', paymentType: 'PAYMENT_TYPE_MERCADOPAGO', page: 'mercadopago', name: 'Mercado Pago' },
  { service: 'PAYSTACK', paymentType: 'PAYMENT_TYPE_PAYSTACK', page: 'paystack' },
  { service: 'TAP', paymentType: 'PAYMENT_TYPE_TAP', page: 'tap' },
  { service: 'WAYFORPAY', paymentType: 'PAYMENT_TYPE_WAYFORPAY', page: 'wayforpay', setupPage: 'add' },
];

/** Gateways that can save cards and bank accounts. */
export const gatewaysWithSavedMethods = gateways.filter(({ setupPage }) => setupPage);

export const findGateway = (paymentType: string | undefined) =>
  gateways.find((gateway) => gateway.paymentType === paymentType);
