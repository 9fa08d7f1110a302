import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { runSequentially } from '@/data/api/runSequentially';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { isSameId } from '@/data/comparison/ids';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAutosaveFields } from '@/data/hooks/useAutosaveFields';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import { getAccountIdentity, type IntegrationAccount } from '@/data/records/integrationAccount';
import { getAccountId, getAccountStatus, type IntegrationService } from '@/data/records/integrationServices';
import { INTEGRATION_ACCOUNT_REMOVE } from '@/data/store/actions/integrations';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { fetchIntegrationsAccountDisconnect } from '../api/accountCalls';
import { getServicePage } from '../servicePages';
import { useConnectService } from './useConnectService';

/** Returns the location's account at a third-party service, and functions to change it. */
export function useIntegrationAccount(service: IntegrationService) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization, isAdmin } = useOrganizationContext();
  const organizationId = organization.id;
  const { choice, confirmation, name } = getServicePage(service);
  const id = getAccountId(service, organizationId);
  const stored = useAppSelector(({ integrationAccountsReducers }) =>
    integrationAccountsReducers.accounts.find((each) => each.id === id),
  );
  const [attempt, setAttempt] = useState(1);
  const retry = () => setAttempt((latest) => latest + 1);
  // Locations may lack the status of a service that was never connected. Then the account's own status counts.
  const status = getAccountStatus(organization, service, 'connectionStatus');
  const isConnected = (status ?? stored?.connectionStatus) !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;
  const isStoredConnected = stored?.connectionStatus !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;
  // Another administrator has connected or disconnected the service. Remove the account: the next one may differ.
  const isObsolete = stored !== undefined && isStoredConnected !== isConnected;
  useEffect(() => {
    if (isObsolete) dispatch(INTEGRATION_ACCOUNT_REMOVE({ id }));
  }, [isObsolete, id]);

  const load = usePageResponse(
    (location: { organizationId: string }) => dispatch(fetchIntegrationsAccountGet(service)(location)),
    isAdmin && status !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED ? { organizationId, attempt } : undefined,
  );
  const choices = usePageResponse(
    async (location: { organizationId: string }) => choice?.fetch(location, dispatch),
    choice && isConnected && stored ? { organizationId, attempt } : undefined,
  );

  const chosen = choice && stored?.[choice.field];
  const isChoiceRemoved =
    !choices.isLoading &&
    choices.response &&
    chosen != null &&
    !choices.response.some(({ id }) => isSameId(id, chosen));
  // A choice that the service no longer offers shows as not selected. The next change also saves that.
  const removedChoice: Partial<IntegrationAccount> = choice && isChoiceRemoved ? { [choice.field]: null } : {};
  const account = isConnected && stored ? { ...stored, ...removedChoice } : undefined;
  const seen = { ...getAccountIdentity(account), ...(choice && { [choice.field]: chosen }) };
  const saveChange = useAutosaveFields<IntegrationAccount>('account', id, name, seen);
  const change = (changes: Partial<IntegrationAccount>) => saveChange({ ...removedChoice, ...changes });

  const texts = { integration: name };
  const disconnection = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Disconnect {integration}' }, texts),
      text: confirmation
        ? intl.formatMessage(confirmation, texts)
        : intl.formatMessage({ defaultMessage: 'Are you sure you want to disconnect {integration}?' }, texts),
    },
    () => {
      const decision = { organizationId, seen: getAccountIdentity(account) };
      return runSequentially(id, () => dispatch(fetchIntegrationsAccountDisconnect(service)(decision)));
    },
  );

  return {
    ...useConnectService(service),
    account,
    isConnected,
    isLoading: disconnection.isSubmitting || (!account && load.isLoading),
    /** Error of the request, if there is no account to show. */
    error: load.error,
    retry,
    /** Name of the service in texts. */
    name,
    change,
    choices,
    chosenId: choice && account?.[choice.field],
    choose: (chosenId: string) => {
      const item = choices.response?.find((each) => isSameId(each.id, chosenId));
      if (choice) change({ [choice.field]: item?.id ?? null });
    },
    disconnect: disconnection.submit,
  };
}

export type IntegrationAccountState = ReturnType<typeof useIntegrationAccount>;
