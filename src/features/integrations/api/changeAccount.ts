import { storeChange } from '@/data/api/storeChange';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { accountOwnerFields, type IntegrationAccount } from '@/data/records/integrationAccount';
import type { IntegrationService } from '@/data/records/integrationServices';
import { fetchIntegrationsAccountUpdate } from './accountCalls';

/** Changes options of an account. The server takes all of them together: `getOptions` tells which those are. */
export const changeAccount = (
  service: IntegrationService,
  getOptions: (account: IntegrationAccount) => object = () => ({}),
) =>
  storeChange(
    'account',
    fetchIntegrationsAccountGet(service),
    ({ account, organizationId }) =>
      fetchIntegrationsAccountUpdate(service)({ ...getOptions(account), organizationId }),
    // What somebody chooses of an account's is not there in another.
    { isFor: { anything: accountOwnerFields } },
  );
