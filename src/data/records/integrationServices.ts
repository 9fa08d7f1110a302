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
  apiName: string;
  /** Modal for entering API keys. Services without one use OAuth in a browser. */
  connectModal?: `ModalSettingsIntegration${string}Connect`;
  /** Whether the modal asks for a username and password, which the server exchanges for keys. */
  hasLogin?: true;
  /** Fields of the location that copy a field of the account. */
  copiedFields: Record<string, keyof IntegrationAccount>;
}

/**
 * Third-party services that locations can connect, by their names in action types. Sorted as in the settings, payment
 * gateways first. The content of their pages is in `features/integrations/servicePages.tsx`.
 */
export const integrationServices = {
  FONDY: {
    label: 'Fondy',
    slug: 'fondy',
    apiName: 'fondy',
    connectModal: 'ModalSettingsIntegrationFondyConnect',
    copiedFields: { fondyConnectionStatus: 'connectionStatus' },
  },
  FREEDOMPAY: {
    label: 'Freedom Pay',
    slug: 'freedompay',
    apiName: 'paybox',
    connectModal: 'ModalSettingsIntegrationFreedomPayConnect',
    copiedFields: { payboxConnectionStatus: 'connectionStatus' },
  },
  KAKAOPAY: {
    label: 'KakaoPay',
    slug: 'kakaopay',
    apiName: 'kakaopay',
    connectModal: 'ModalSettingsIntegrationKakaoPayConnect',
    copiedFields: { kakaopayConnectionStatus: 'connectionStatus' },
  },
  MERCADOPAGO: {
    label: 'Mercado Pago',
    slug: 'mercadopago',
    apiName: 'mercadopago',
    connectModal: 'ModalSettingsIntegrationMercadoPagoConnect',
    copiedFields: { mercadopagoConnectionStatus: 'connectionStatus' },
  },
  PAYPAL: {
    label: 'PayPal',
    slug: 'paypal',
    apiName: 'paypal',
    connectModal: 'ModalSettingsIntegrationPayPalConnect',
    copiedFields: { paypalConnectionStatus: 'connectionStatus' },
  },
  PAYSTACK: {
    label: 'Paystack',
    slug: 'paystack',
    apiName: 'paystack',
    connectModal: 'ModalSettingsIntegrationPaystackConnect',
    copiedFields: { paystackConnectionStatus: 'connectionStatus' },
  },
  STRIPE: {
    label: 'Stripe',
    slug: 'stripe',
    apiName: 'stripe',
    copiedFields: { stripeConnectionStatus: 'connectionStatus' },
  },
  TAP: {
    label: 'Tap',
    slug: 'tap',
    apiName: 'tap',
    connectModal: 'ModalSettingsIntegrationTapConnect',
    copiedFields: { tapConnectionStatus: 'connectionStatus' },
  },
  WAYFORPAY: {
    label: 'WayForPay',
    slug: 'wayforpay',
    apiName: 'wayforpay',
    connectModal: 'ModalSettingsIntegrationWayForPayConnect',
    copiedFields: { wayforpayConnectionStatus: 'connectionStatus' },
  },
  ARCHILOGIC: {
    label: 'Archilogic',
    slug: 'archilogic',
    apiName: 'archilogic',
    connectModal: 'ModalSettingsIntegrationArchilogicConnect',
    copiedFields: {
      archilogicConnectionStatus: 'connectionStatus',
      archilogicPublishableAccessToken: 'publishableAccessToken',
    },
  },
  EZEEP: {
    label: 'ezeep',
    slug: 'ezeep',
    apiName: 'ezeep',
    connectModal: 'ModalSettingsIntegrationEzeepConnect',
    hasLogin: true,
    copiedFields: { ezeepConnectionStatus: 'connectionStatus', ezeepSyncStatus: 'syncStatus' },
  },
  GOOGLE: {
    label: 'Google Calendar',
    slug: 'gcal',
    apiName: 'google',
    copiedFields: { googleConnectionStatus: 'connectionStatus' },
  },
  IRONWIFI: {
    label: 'IronWiFi',
    slug: 'ironwifi',
    apiName: 'ironwifi',
    connectModal: 'ModalSettingsIntegrationIronWifiConnect',
    copiedFields: { iwConnectionStatus: 'connectionStatus' },
  },
  KISI: {
    label: 'Kisi',
    slug: 'kisi',
    apiName: 'kisi',
    connectModal: 'ModalSettingsIntegrationKisiConnect',
    hasLogin: true,
    copiedFields: { kisiConnectionStatus: 'connectionStatus', kisiAccessVisibilityType: 'kisiAccessVisibilityType' },
  },
  MAILCHIMP: {
    label: 'Mailchimp',
    slug: 'mailchimp',
    apiName: 'mailchimp',
    copiedFields: { mailchimpConnectionStatus: 'connectionStatus', mailchimpSyncStatus: 'syncStatus' },
  },
  QUICKBOOKS_ONLINE: {
    label: 'QuickBooks Online',
    slug: 'quickbooks-online',
    apiName: 'quickbooks_online',
    copiedFields: { quickbooksOnlineConnectionStatus: 'connectionStatus' },
  },
  SALTOKS: {
    label: 'SALTO KS',
    slug: 'saltoks',
    apiName: 'saltoks',
    copiedFields: { saltoKSConnectionStatus: 'connectionStatus' },
  },
  XERO: {
    label: 'Xero',
    slug: 'xero',
    apiName: 'xero',
    copiedFields: { xeroConnectionStatus: 'connectionStatus' },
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
  [Each in IntegrationService]: keyof (typeof integrationServices)[Each]['copiedFields'];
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
  Object.entries(getIntegrationService(service).copiedFields) as [
    keyof AccountStatusFields,
    keyof IntegrationAccount,
  ][];

/** Returns an account field from its copy on the location. */
export function getAccountStatus(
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
