import { createApiThunk, createVoidApiThunk, type ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk, type Edit } from '@/data/api/createEditThunk';
import { patch, put } from '@/data/api/requests';
import { runSequentially } from '@/data/api/runSequentially';
import { accountIdentityFields, type IntegrationAccount } from '@/data/records/integrationAccount';
import {
  getAccountId,
  getIntegrationService,
  type IntegrationService,
  parseAccountId,
} from '@/data/records/integrationServices';
import { INTEGRATION_ACCOUNT_CHANGE, integrationActions } from '@/data/store/actions/integrations';
import { fetchIntegrationsAccountGet } from './fetchIntegrationsAccountGet';

/**
 * Options that have to be sent together, even if only one of them has changed. Services that are missing here, such as
 * payment gateways, accept single options.
 */
const combinedOptionGetters: { [_ in IntegrationService]?: (account: IntegrationAccount) => object } = {
  EZEEP: ({ syncEnabled, userGroupId = null }) => ({ syncEnabled, userGroupId }),
  GOOGLE: (account) => ({ account }),
  KISI: ({ kisiAccessVisibilityType, notifyEnabled, placeId = null }) => ({
    kisiAccessVisibilityType,
    notifyEnabled,
    placeId,
  }),
  MAILCHIMP: (account) => ({
    adminTagSyncEnabled: account.adminTagSyncEnabled,
    companyManagerTagSyncEnabled: account.companyManagerTagSyncEnabled,
    companyTitleTagSyncEnabled: account.companyTitleTagSyncEnabled,
    listId: account.listId ?? null,
    organizationTagSyncEnabled: account.organizationTagSyncEnabled,
    syncEnabled: account.syncEnabled,
  }),
  SALTOKS: ({ siteId = null }) => ({ siteId }),
  XERO: ({ tenantId = null }) => ({ tenantId }),
};

const getPath = (service: IntegrationService) => `/integrations/${getIntegrationService(service).apiName}/v1.0/account`;

/** Creates the call that sends the changed options, or all of them if the service needs them together. */
function createUpdateThunk(service: IntegrationService): ThunkCreator<AccountUpdate, unknown> {
  const getOptions = combinedOptionGetters[service];
  if (!getOptions)
    return createVoidApiThunk({
      request: ({ changes, organizationId }: AccountUpdate) =>
        patch(getPath(service), { organizationId, account: changes }),
      success: ({ changes, organizationId }) =>
        INTEGRATION_ACCOUNT_CHANGE({ id: getAccountId(service, organizationId), changes }),
    });
  return createApiThunk({
    request: ({ account, organizationId }: AccountUpdate) =>
      put(getPath(service), { ...getOptions(account), organizationId }),
    success: integrationActions[service].accountUpdate,
    meta: ({ organizationId }) => ({ organizationId }),
  });
}

interface AccountUpdate {
  organizationId: string;
  account: IntegrationAccount;
  changes: Partial<IntegrationAccount>;
}

/** Changes options of an integration account. `id` is the result of `getAccountId`. */
export const editIntegrationAccount: ThunkCreator<Edit<IntegrationAccount> & { id: string }, unknown> =
  ({ id, ...edit }) =>
  (dispatch) => {
    const { service, organizationId } = parseAccountId(id);
    // Options depend on the account: another account has other user groups, for example.
    const change = createEditThunk('account', fetchIntegrationsAccountGet(service), createUpdateThunk(service), {
      dependsOn: { anything: accountIdentityFields },
    });
    return runSequentially(id, () => dispatch(change({ ...edit, organizationId })));
  };
