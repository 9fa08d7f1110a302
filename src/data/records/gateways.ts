import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { IntegrationService } from './integrationServices';

export interface Gateway {
  service: IntegrationService;
  /** Of what is paid there. That of a card which the gateway keeps has `_CARD` at its end. */
  paymentType: `PAYMENT_TYPE_${string}`;
  /** The folder of its pages, where people pay. The server calls the gateway by this name, too. */
  page: string;
  /** The page in that folder where people leave a card or a bank account for later. Most gateways keep none. */
  setupPage?: string;
  /** Of those that people choose by name, as they have an account there. */
  name?: string | MessageDescriptor;
  /** The one name by which the gateway knows phones. */
  platform?: 'android';
}

/** The outside services that take money for a location, in the order in which they are offered. */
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

/** Those that keep cards and bank accounts for later payments. */
export const gatewaysThatKeep = gateways.filter(({ setupPage }) => setupPage);

export const findGateway = (paymentType: string | undefined) =>
  gateways.find((gateway) => gateway.paymentType === paymentType);
