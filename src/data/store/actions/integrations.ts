import type { IntegrationAccount } from '@/data/records/integrationAccount';
import type { Organization } from '@/data/records/organization';
import { defineAnswer, defineDone } from '../defineAction';

type ConnectedFields = Pick<
  Organization,
  | (keyof Organization & `${string}ConnectionStatus`)
  | 'archilogicPublishableAccessToken'
  | 'ezeepSyncStatus'
  | 'kisiAccessVisibilityType'
  | 'mailchimpSyncStatus'
>;

interface ServiceFields {
  /** Fields of the location that follow the service's account, by the account's fields. */
  follows: { [Field in keyof ConnectedFields]?: keyof IntegrationAccount };
}

/** Every outside service that a location can connect, under its name in the action types. */
export const integrationServices = {
  ARCHILOGIC: {
    follows: {
      archilogicConnectionStatus: 'connectionStatus',
      archilogicPublishableAccessToken: 'publishableAccessToken',
    },
  },
  EZEEP: { follows: { ezeepConnectionStatus: 'connectionStatus', ezeepSyncStatus: 'syncStatus' } },
  FONDY: { follows: { fondyConnectionStatus: 'connectionStatus' } },
  FREEDOMPAY: { follows: { payboxConnectionStatus: 'connectionStatus' } },
  GOOGLE: { follows: { googleConnectionStatus: 'connectionStatus' } },
  IRONWIFI: { follows: { iwConnectionStatus: 'connectionStatus' } },
  KAKAOPAY: { follows: { kakaopayConnectionStatus: 'connectionStatus' } },
  KISI: {
    follows: { kisiConnectionStatus: 'connectionStatus', kisiAccessVisibilityType: 'kisiAccessVisibilityType' },
  },
  MAILCHIMP: { follows: { mailchimpConnectionStatus: 'connectionStatus', mailchimpSyncStatus: 'syncStatus' } },
  MERCADOPAGO: { follows: { mercadopagoConnectionStatus: 'connectionStatus' } },
  PAYPAL: { follows: { paypalConnectionStatus: 'connectionStatus' } },
  PAYSTACK: { follows: { paystackConnectionStatus: 'connectionStatus' } },
  QUICKBOOKS_ONLINE: { follows: { quickbooksOnlineConnectionStatus: 'connectionStatus' } },
  SALTOKS: { follows: { saltoKSConnectionStatus: 'connectionStatus' } },
  STRIPE: { follows: { stripeConnectionStatus: 'connectionStatus' } },
  TAP: { follows: { tapConnectionStatus: 'connectionStatus' } },
  WAYFORPAY: { follows: { wayforpayConnectionStatus: 'connectionStatus' } },
  XERO: { follows: { xeroConnectionStatus: 'connectionStatus' } },
} satisfies Record<string, ServiceFields>;

export type IntegrationService = keyof typeof integrationServices;

/** What a location's own fields say about the account of a service. */
export function getAccountField(
  organization: Organization,
  service: IntegrationService,
  accountField: 'connectionStatus' | 'syncStatus',
): string | undefined {
  const { follows }: ServiceFields = integrationServices[service];
  const field = (Object.keys(follows) as (keyof ConnectedFields)[]).find((each) => follows[each] === accountField);
  return field && organization[field];
}

/**
 * The actions of one service. Services with keys of their own are connected and deleted,
 * those with a login of their own are logged in to and out of.
 */
export const integrationActions = Object.fromEntries(
  Object.keys(integrationServices).map((service) => [service, defineServiceActions(service)]),
) as Record<IntegrationService, ReturnType<typeof defineServiceActions>>;

function defineServiceActions(service: string) {
  const answer = (operation: string) =>
    defineAnswer<{ account: IntegrationAccount }, { organizationId: string }>(
      `FETCH_INTEGRATIONS_${service}_${operation}_SUCCESS`,
    );
  const done = (operation: string) =>
    defineDone<{ organizationId: string }>(`FETCH_INTEGRATIONS_${service}_${operation}_SUCCESS`);
  return {
    accountGet: answer('ACCOUNT_GET'),
    accountUpdate: answer('ACCOUNT_UPDATE'),
    accountConnect: answer('ACCOUNT_CONNECT'),
    authLogin: answer('AUTH_LOGIN'),
    accountDelete: done('ACCOUNT_DELETE'),
    authLogout: done('AUTH_LOGOUT'),
  };
}
