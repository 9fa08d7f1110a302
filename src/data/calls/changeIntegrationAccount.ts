import { createApiThunk, type ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk, type Edit } from '@/data/api/createEditThunk';
import { sendRequest } from '@/data/api/fetchJson';
import { patch, put } from '@/data/api/requests';
import { runSequentially } from '@/data/api/runSequentially';
import { accountIdentityFields, type IntegrationAccount } from '@/data/records/integrationAccount';
import { getIntegrationService, type IntegrationService, parseAccountId } from '@/data/records/integrationServices';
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

const createCombinedOptionsThunk = (service: IntegrationService, getOptions: (account: IntegrationAccount) => object) =>
  createEditThunk(
    'account',
    fetchIntegrationsAccountGet(service),
    createApiThunk({
      request: ({ account, organizationId }: { account: IntegrationAccount; organizationId: string }) =>
        put(getPath(service), { ...getOptions(account), organizationId }),
      success: integrationActions[service].accountUpdate,
      meta: ({ organizationId }) => ({ organizationId }),
    }),
    // Options depend on the account: another account has other user groups, for example.
    { dependsOn: { anything: accountIdentityFields } },
  );

/** Changes options of an integration account. `id` is the result of `getAccountId`. */
export const changeIntegrationAccount: ThunkCreator<Edit<IntegrationAccount> & { id: string }, unknown> =
  ({ id, ...edit }) =>
  (dispatch) =>
    runSequentially(id, async () => {
      const { service, organizationId } = parseAccountId(id);
      const getOptions = combinedOptionGetters[service];
      if (getOptions) return dispatch(createCombinedOptionsThunk(service, getOptions)({ ...edit, organizationId }));
      await sendRequest(patch(getPath(service), { organizationId, account: edit.edited }));
      return dispatch(INTEGRATION_ACCOUNT_CHANGE({ id, changes: edit.edited }));
    });
