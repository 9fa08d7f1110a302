import {
  INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  INTEGRATION_SYNC_STATUS_DISABLED,
  type IntegrationConnectionStatus,
} from './integration';
import type { IntegrationAccount } from './integrationAccount';
import type { Organization } from './organization';
import { VISIBILITY_TYPE_MEMBERS } from './visibility';

interface Service {
  /** Its own name, in every language. */
  label: string;
  /** The last part of the address of its settings. */
  slug: string;
  /** Its name in the server's addresses. */
  stem: string;
  /** The dialog that takes its keys. Services without one have a page of their own to sign in to them. */
  connectModal?: `ModalSettingsIntegration${string}Connect`;
  /** It is signed in to with a name and a password, which the server trades for keys. */
  hasLogin?: true;
  /** Fields of the location that follow the service's account, by the account's fields. */
  follows: Record<string, keyof IntegrationAccount>;
}

/**
 * The outside services that a location can connect, by their names in the action types, and in the order in which its
 * settings list them: those for payments first. What their pages show is in `features/integrations/services.tsx`.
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

/** Those that a location connects by typing keys, or a name and a password. */
export type ServiceWithKeys = {
  [Each in IntegrationService]: (typeof integrationServices)[Each] extends { connectModal: string } ? Each : never;
}[IntegrationService];

export type ConnectModal = (typeof integrationServices)[ServiceWithKeys]['connectModal'];

type FollowingField = {
  [Each in IntegrationService]: keyof (typeof integrationServices)[Each]['follows'];
}[IntegrationService];

/** The fields of a location that follow its accounts. */
export type FollowingFields = {
  [Field in FollowingField]?: Field extends `${string}ConnectionStatus` ? IntegrationConnectionStatus : string;
};

/** What is known of a service, whichever it is. */
export const getService = (service: IntegrationService): Service & { connectModal?: ConnectModal } =>
  integrationServices[service];

/** The location's fields that follow the account of a service, with the account's fields. */
const getFollowingFields = (service: IntegrationService) =>
  Object.entries(getService(service).follows) as [keyof FollowingFields, keyof IntegrationAccount][];

/** What a location's own fields say about the account of a service. */
export function getAccountField(
  organization: Organization,
  service: IntegrationService,
  accountField: 'connectionStatus' | 'syncStatus',
): string | undefined {
  const [field] = getFollowingFields(service).find(([, source]) => source === accountField) ?? [];
  return field && organization[field];
}

/** What a location's fields hold with this account. */
export const getConnectedFields = (service: IntegrationService, account: IntegrationAccount): Partial<Organization> =>
  Object.fromEntries(getFollowingFields(service).map(([field, source]) => [field, account[source]]));

/** The same without an account; other fields keep what they held. */
const disconnectedValues: Partial<IntegrationAccount> = {
  connectionStatus: INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  syncStatus: INTEGRATION_SYNC_STATUS_DISABLED,
  kisiAccessVisibilityType: VISIBILITY_TYPE_MEMBERS,
};

export const getDisconnectedFields = (service: IntegrationService): Partial<Organization> =>
  Object.fromEntries(
    getFollowingFields(service)
      .filter(([, source]) => source in disconnectedValues)
      .map(([field, source]) => [field, disconnectedValues[source]]),
  );
