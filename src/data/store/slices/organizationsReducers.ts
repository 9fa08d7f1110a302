import {
  INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  INTEGRATION_SYNC_STATUS_DISABLED,
} from '@/data/records/integration';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import { type IntegrationService, integrationActions, integrationServices } from '../actions/integrations';
import {
  FETCH_ALT_CURRENCY_CREATE_SUCCESS,
  FETCH_ALT_CURRENCY_DELETE_SUCCESS,
  FETCH_ALT_CURRENCY_UPDATE_SUCCESS,
  FETCH_ORGANIZATION_GET_SUCCESS,
  FETCH_ORGANIZATION_PATCH_SUCCESS,
  FETCH_ORGANIZATION_UPDATE_SUCCESS,
  FETCH_ORGANIZATIONS_GET_SUCCESS,
  ORGANIZATION_REMOVE,
} from '../actions/organizations';
import { defineSlice, SETTINGS_USER_REF_RESET, STORE_PURGE } from '../defineSlice';
import {
  itemChangeReducer,
  itemRemoveReducer,
  itemsChangeReducer,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
} from '../lists';

interface State {
  organizations: Organization[];
}

/** The locations belong to the network, not to a user: they outlive a sign-out, but for what only members may know. */
export const organizationsReducers = defineSlice<State>({
  name: 'organizationsReducers',
  initial: { organizations: [] },
  emptiedBy: [STORE_PURGE],
  on: (on) => {
    on(SETTINGS_USER_REF_RESET, ({ organizations }) => ({
      organizations: itemsChangeReducer(organizations, ({ wifiPassword, ...organization }) => organization),
    }));
    on(FETCH_ORGANIZATIONS_GET_SUCCESS, ({ organizations }, { payload }) => ({
      organizations: itemsUpdateIfNotDeepEqualReducer(organizations, payload.organizations),
    }));
    on([FETCH_ORGANIZATION_GET_SUCCESS, FETCH_ORGANIZATION_UPDATE_SUCCESS], ({ organizations }, { payload }) => ({
      organizations: itemUpdateIfNotDeepEqualReducer(organizations, payload.organization),
    }));
    on(ORGANIZATION_REMOVE, ({ organizations }, { meta }) => ({
      organizations: itemRemoveReducer(organizations, meta.organizationId),
    }));
    on(FETCH_ORGANIZATION_PATCH_SUCCESS, ({ organizations }, { meta }) => ({
      organizations: itemChangeReducer(organizations, meta.organizationId, (organization) => ({
        ...organization,
        ...meta.organization,
      })),
    }));

    on(FETCH_ALT_CURRENCY_CREATE_SUCCESS, ({ organizations }, { payload: { altCurrency } }) => ({
      organizations: itemChangeReducer(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: itemUpdateIfNotDeepEqualReducer(organization.altCurrencies ?? [], altCurrency),
      })),
    }));
    on(FETCH_ALT_CURRENCY_UPDATE_SUCCESS, ({ organizations }, { payload: { altCurrency } }) => ({
      organizations: itemChangeReducer(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: itemChangeReducer(organization.altCurrencies ?? [], altCurrency.id, () => altCurrency),
      })),
    }));
    on(FETCH_ALT_CURRENCY_DELETE_SUCCESS, ({ organizations }, { meta: { altCurrency } }) => ({
      organizations: itemChangeReducer(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: itemRemoveReducer(organization.altCurrencies ?? [], altCurrency.id),
      })),
    }));

    for (const service of Object.keys(integrationServices) as IntegrationService[]) {
      const actions = integrationActions[service];
      on(
        [actions.accountGet, actions.accountUpdate, actions.accountConnect, actions.authLogin],
        ({ organizations }, { meta, payload }) => ({
          organizations: itemChangeReducer(organizations, meta.organizationId, (organization) => ({
            ...organization,
            ...getConnectedFields(service, payload.account),
          })),
        }),
      );
      on([actions.accountDelete, actions.authLogout], ({ organizations }, { meta }) => ({
        organizations: itemChangeReducer(organizations, meta.organizationId, (organization) => ({
          ...organization,
          ...getDisconnectedFields(service),
        })),
      }));
    }
  },
});

function getConnectedFields(service: IntegrationService, account: IntegrationAccount): Partial<Organization> {
  return Object.fromEntries(
    Object.entries(integrationServices[service].follows).map(([field, source]) => [field, account[source]]),
  );
}

/** What a location's fields hold without the service; others keep what they held. */
const disconnectedValues: Partial<IntegrationAccount> = {
  connectionStatus: INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  syncStatus: INTEGRATION_SYNC_STATUS_DISABLED,
  kisiAccessVisibilityType: VISIBILITY_TYPE_MEMBERS,
};

function getDisconnectedFields(service: IntegrationService): Partial<Organization> {
  return Object.fromEntries(
    Object.entries(integrationServices[service].follows)
      .filter(([, source]) => source in disconnectedValues)
      .map(([field, source]) => [field, disconnectedValues[source]]),
  );
}
