import {
  INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  INTEGRATION_SYNC_STATUS_DISABLED,
  type IntegrationConnectionStatus,
} from './integration';
import type { IntegrationAccount } from './integrationAccount';
import type { Organization } from './organization';
import { VISIBILITY_TYPE_MEMBERS } from './visibility';

interface Service {
  /** Product name, which is the same in all languages. */
  label: string;
  /** Last part of the URL of the settings page. */
  slug: string;
  /** Name of the service in API paths. */
  stem: string;
  /** Modal for entering API keys. Services without one use OAuth in a browser. */
  connectModal?: `ModalSettingsIntegration${string}Connect`;
  /** Whether the modal asks for a username and password, which the server exchanges for keys. */
  hasLogin?: true;
  /** Fields of the location that copy a field of the account. */
  follows: Record<string, keyof IntegrationAccount>;
}

/**
 * Third-party services that locations can connect, by their names in action types. Sorted as in the settings, payment
 * gateways first. The content of their pages is in `features/integrations/servicePages.tsx`.
 */
export const integrationServices = {
  FONDY: {
    label: 'Fondy',
    slug: 'fondy',
    stem: 'fondy',
    connectModal: 'ModalSettingsIntegrationFondyConnect',
    follows: { fondyConnectionStatus: 'connectionStatus' },
  },
  FREEDOMPAY: {
    label: 'Freedom Pay',
    slug: 'freedompay',
    stem: 'paybox',
    connectModal: 'ModalSettingsIntegrationFreedomPayConnect',
    follows: { payboxConnectionStatus: 'connectionStatus' },
  },
  KAKAOPAY: {
    label: 'KakaoPay',
    slug: 'kakaopay',
    stem: 'kakaopay',
    connectModal: 'ModalSettingsIntegrationKakaoPayConnect',
    follows: { kakaopayConnectionStatus: 'connectionStatus' },
  },
  MERCADOPAGO: {
    label: 'Mercado Pago',
    slug: 'mercadopago',
    stem: 'mercadopago',
    connectModal: 'ModalSettingsIntegrationMercadoPagoConnect',
    follows: { mercadopagoConnectionStatus: 'connectionStatus' },
  },
  PAYPAL: {
    label: 'PayPal',
    slug: 'paypal',
    stem: 'paypal',
    connectModal: 'ModalSettingsIntegrationPayPalConnect',
    follows: { paypalConnectionStatus: 'connectionStatus' },
  },
  PAYSTACK: {
    label: 'Paystack',
    slug: 'paystack',
    stem: 'paystack',
    connectModal: 'ModalSettingsIntegrationPaystackConnect',
    follows: { paystackConnectionStatus: 'connectionStatus' },
  },
  STRIPE: {
    label: 'Stripe',
    slug: 'stripe',
    stem: 'stripe',
    follows: { stripeConnectionStatus: 'connectionStatus' },
  },
  TAP: {
    label: 'Tap',
    slug: 'tap',
    stem: 'tap',
    connectModal: 'ModalSettingsIntegrationTapConnect',
    follows: { tapConnectionStatus: 'connectionStatus' },
  },
  WAYFORPAY: {
    label: 'WayForPay',
    slug: 'wayforpay',
    stem: 'wayforpay',
    connectModal: 'ModalSettingsIntegrationWayForPayConnect',
    follows: { wayforpayConnectionStatus: 'connectionStatus' },
  },
  ARCHILOGIC: {
    label: 'Archilogic',
    slug: 'archilogic',
    stem: 'archilogic',
    connectModal: 'ModalSettingsIntegrationArchilogicConnect',
    follows: {
      archilogicConnectionStatus: 'connectionStatus',
      archilogicPublishableAccessToken: 'publishableAccessToken',
    },
  },
  EZEEP: {
    label: 'ezeep',
    slug: 'ezeep',
    stem: 'ezeep',
    connectModal: 'ModalSettingsIntegrationEzeepConnect',
    hasLogin: true,
    follows: { ezeepConnectionStatus: 'connectionStatus', ezeepSyncStatus: 'syncStatus' },
  },
  GOOGLE: {
    label: 'Google Calendar',
    slug: 'gcal',
    stem: 'google',
    follows: { googleConnectionStatus: 'connectionStatus' },
  },
  IRONWIFI: {
    label: 'IronWiFi',
    slug: 'ironwifi',
    stem: 'ironwifi',
    connectModal: 'ModalSettingsIntegrationIronWifiConnect',
    follows: { iwConnectionStatus: 'connectionStatus' },
  },
  KISI: {
    label: 'Kisi',
    slug: 'kisi',
    stem: 'kisi',
    connectModal: 'ModalSettingsIntegrationKisiConnect',
    hasLogin: true,
    follows: { kisiConnectionStatus: 'connectionStatus', kisiAccessVisibilityType: 'kisiAccessVisibilityType' },
  },
  MAILCHIMP: {
    label: 'Mailchimp',
    slug: 'mailchimp',
    stem: 'mailchimp',
    follows: { mailchimpConnectionStatus: 'connectionStatus', mailchimpSyncStatus: 'syncStatus' },
  },
  QUICKBOOKS_ONLINE: {
    label: 'QuickBooks Online',
    slug: 'quickbooks-online',
    stem: 'quickbooks_online',
    follows: { quickbooksOnlineConnectionStatus: 'connectionStatus' },
  },
  SALTOKS: {
    label: 'SALTO KS',
    slug: 'saltoks',
    stem: 'saltoks',
    follows: { saltoKSConnectionStatus: 'connectionStatus' },
  },
  XERO: {
    label: 'Xero',
    slug: 'xero',
    stem: 'xero',
    follows: { xeroConnectionStatus: 'connectionStatus' },
  },
} as const satisfies Record<string, Service>;

export type IntegrationService = keyof typeof integrationServices;

export const INTEGRATION_SERVICES = Object.keys(integrationServices) as IntegrationService[];

/** Services that are connected by entering keys, or a username and password. */
export type ServiceWithConnectModal = {
  [Each in IntegrationService]: (typeof integrationServices)[Each] extends { connectModal: string } ? Each : never;
}[IntegrationService];

export type ConnectModal = (typeof integrationServices)[ServiceWithConnectModal]['connectModal'];

type AccountStatusField = {
  [Each in IntegrationService]: keyof (typeof integrationServices)[Each]['follows'];
}[IntegrationService];

/** Fields of a location that copy fields of its integration accounts. */
export type AccountStatusFields = {
  [Field in AccountStatusField]?: Field extends `${string}ConnectionStatus` ? IntegrationConnectionStatus : string;
};

/** Returns the definition of a service, typed alike for all services. */
export const getIntegrationService = (service: IntegrationService): Service & { connectModal?: ConnectModal } =>
  integrationServices[service];

/** Returns pairs of a location's field and the account field that it copies. */
const getAccountStatusFields = (service: IntegrationService) =>
  Object.entries(getIntegrationService(service).follows) as [keyof AccountStatusFields, keyof IntegrationAccount][];

/** Returns an account field from its copy on the location. */
export function getAccountField(
  organization: Organization,
  service: IntegrationService,
  accountField: 'connectionStatus' | 'syncStatus',
): string | undefined {
  const [field] = getAccountStatusFields(service).find(([, source]) => source === accountField) ?? [];
  return field && organization[field];
}

/** Returns the location's fields for a connected account. */
export const getFieldsAfterConnecting = (
  service: IntegrationService,
  account: IntegrationAccount,
): Partial<Organization> =>
  Object.fromEntries(getAccountStatusFields(service).map(([field, source]) => [field, account[source]]));

/** Values of the fields after disconnecting. Other fields stay unchanged. */
const disconnectedValues: Partial<IntegrationAccount> = {
  connectionStatus: INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  syncStatus: INTEGRATION_SYNC_STATUS_DISABLED,
  kisiAccessVisibilityType: VISIBILITY_TYPE_MEMBERS,
};

export const getFieldsAfterDisconnecting = (service: IntegrationService): Partial<Organization> =>
  Object.fromEntries(
    getAccountStatusFields(service)
      .filter(([, source]) => source in disconnectedValues)
      .map(([field, source]) => [field, disconnectedValues[source]]),
  );

/** Identifies the account of a location in the store. */
export const getAccountId = (service: IntegrationService, organizationId: string) => `${service} ${organizationId}`;

export function parseAccountId(id: string) {
  const [service, organizationId] = id.split(' ') as [IntegrationService, string];
  return { service, organizationId };
}
