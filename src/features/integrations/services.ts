import type { IntegrationService } from '@/data/store/actions/integrations';

interface Service {
  /** Its name in the store's table, which knows the fields of a location that follow it. */
  service: IntegrationService;
  /** The service's own name, in every language. */
  label: string;
  /** The last part of the address of its settings. */
  slug: string;
}

/** The outside services that a location can connect, in the order in which its settings list them: those for payments first. */
export const services = [
  { service: 'FONDY', label: 'Fondy', slug: 'fondy' },
  { service: 'FREEDOMPAY', label: 'Freedom Pay', slug: 'freedompay' },
  { service: 'KAKAOPAY', label: 'KakaoPay', slug: 'kakaopay' },
  { service: 'MERCADOPAGO', label: 'Mercado Pago', slug: 'mercadopago' },
  { service: 'PAYPAL', label: 'PayPal', slug: 'paypal' },
  { service: 'PAYSTACK', label: 'Paystack', slug: 'paystack' },
  { service: 'STRIPE', label: 'Stripe', slug: 'stripe' },
  { service: 'TAP', label: 'Tap', slug: 'tap' },
  { service: 'WAYFORPAY', label: 'WayForPay', slug: 'wayforpay' },
  { service: 'ARCHILOGIC', label: 'Archilogic', slug: 'archilogic' },
  { service: 'EZEEP', label: 'ezeep', slug: 'ezeep' },
  { service: 'GOOGLE', label: 'Google Calendar', slug: 'gcal' },
  { service: 'IRONWIFI', label: 'IronWiFi', slug: 'ironwifi' },
  { service: 'KISI', label: 'Kisi', slug: 'kisi' },
  { service: 'MAILCHIMP', label: 'Mailchimp', slug: 'mailchimp' },
  { service: 'QUICKBOOKS_ONLINE', label: 'QuickBooks Online', slug: 'quickbooks-online' },
  { service: 'SALTOKS', label: 'SALTO KS', slug: 'saltoks' },
  { service: 'XERO', label: 'Xero', slug: 'xero' },
] as const satisfies Service[];
