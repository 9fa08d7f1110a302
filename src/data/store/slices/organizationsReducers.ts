import {
  getFieldsAfterConnecting,
  getFieldsAfterDisconnecting,
  INTEGRATION_SERVICES,
} from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import { integrationActions } from '../actions/integrations';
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
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  removeItem,
  updateItem,
  updateItems,
} from '../lists';

interface State {
  organizations: Organization[];
}

/**
 * Locations belong to the network, not to a user, so signing out keeps them, except for fields that only members can
 * see.
 */
export const organizationsReducers = defineSlice<State>({
  name: 'organizationsReducers',
  initial: { organizations: [] },
  resetBy: [STORE_PURGE],
  on: (on) => {
    on(SETTINGS_USER_REF_RESET, ({ organizations }) => ({
      organizations: updateItems(organizations, ({ wifiPassword, ...organization }) => organization),
    }));
    on(FETCH_ORGANIZATIONS_GET_SUCCESS, ({ organizations }, { payload }) => ({
      organizations: itemsUpdateIfNotDeepEqualReducer(organizations, payload.organizations),
    }));
    on([FETCH_ORGANIZATION_GET_SUCCESS, FETCH_ORGANIZATION_UPDATE_SUCCESS], ({ organizations }, { payload }) => ({
      organizations: itemUpdateIfNotDeepEqualReducer(organizations, payload.organization),
    }));
    on(ORGANIZATION_REMOVE, ({ organizations }, { meta }) => ({
      organizations: removeItem(organizations, meta.organizationId),
    }));
    on(FETCH_ORGANIZATION_PATCH_SUCCESS, ({ organizations }, { meta }) => ({
      organizations: updateItem(organizations, meta.organizationId, (organization) => ({
        ...organization,
        ...meta.organization,
      })),
    }));

    on(FETCH_ALT_CURRENCY_CREATE_SUCCESS, ({ organizations }, { payload: { altCurrency } }) => ({
      organizations: updateItem(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: itemUpdateIfNotDeepEqualReducer(organization.altCurrencies ?? [], altCurrency),
      })),
    }));
    on(FETCH_ALT_CURRENCY_UPDATE_SUCCESS, ({ organizations }, { payload: { altCurrency } }) => ({
      organizations: updateItem(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: updateItem(organization.altCurrencies ?? [], altCurrency.id, () => altCurrency),
      })),
    }));
    on(FETCH_ALT_CURRENCY_DELETE_SUCCESS, ({ organizations }, { meta: { altCurrency } }) => ({
      organizations: updateItem(organizations, altCurrency.organizationRef, (organization) => ({
        ...organization,
        altCurrencies: removeItem(organization.altCurrencies ?? [], altCurrency.id),
      })),
    }));

    for (const service of INTEGRATION_SERVICES) {
      const actions = integrationActions[service];
      on([actions.accountGet, actions.accountUpdate, actions.connect], ({ organizations }, { meta, payload }) => ({
        organizations: updateItem(organizations, meta.organizationId, (organization) => ({
          ...organization,
          ...getFieldsAfterConnecting(service, payload.account),
        })),
      }));
      on(actions.disconnect, ({ organizations }, { meta }) => ({
        organizations: updateItem(organizations, meta.organizationId, (organization) => ({
          ...organization,
          ...getFieldsAfterDisconnecting(service),
        })),
      }));
    }
  },
});
