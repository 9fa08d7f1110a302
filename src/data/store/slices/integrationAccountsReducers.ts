import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getAccountId, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import { INTEGRATION_ACCOUNT_CHANGE, INTEGRATION_ACCOUNT_REMOVE, integrationActions } from '../actions/integrations';
import { defineSlice } from '../defineSlice';
import { itemUpdateIfNotDeepEqualReducer, removeItem, updateItem } from '../lists';

interface State {
  accounts: (IntegrationAccount & { id: string })[];
}

/** Accounts of locations at third-party services. Not stored on the device. */
export const integrationAccountsReducers = defineSlice<State>({
  name: 'integrationAccountsReducers',
  initial: { accounts: [] },
  transient: ['accounts'],
  on: (on) => {
    on(INTEGRATION_ACCOUNT_CHANGE, ({ accounts }, { id, changes }) => ({
      accounts: updateItem(accounts, id, (account) => ({ ...account, ...changes })),
    }));
    on(INTEGRATION_ACCOUNT_REMOVE, ({ accounts }, { id }) => ({ accounts: removeItem(accounts, id) }));
    for (const service of INTEGRATION_SERVICES) {
      const { accountGet, accountUpdate, connect, disconnect } = integrationActions[service];
      on([accountGet, accountUpdate, connect], ({ accounts }, { meta, payload }) => ({
        accounts: itemUpdateIfNotDeepEqualReducer(accounts, {
          ...payload.account,
          id: getAccountId(service, meta.organizationId),
        }),
      }));
      on(disconnect, ({ accounts }, { meta }) => ({
        accounts: removeItem(accounts, getAccountId(service, meta.organizationId)),
      }));
    }
  },
});
