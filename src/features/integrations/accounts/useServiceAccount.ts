import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { runInOrder } from '@/data/api/runInOrder';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { isSameId } from '@/data/helpers/ids';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useFieldChange } from '@/data/hooks/useFieldChange';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import { getSeenAccount, type IntegrationAccount } from '@/data/records/integrationAccount';
import { getAccountField, getAccountId, type IntegrationService } from '@/data/records/integrationServices';
import { INTEGRATION_ACCOUNT_REMOVE } from '@/data/store/actions/integrations';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { fetchIntegrationsAccountDisconnect } from '../api/accountCalls';
import { getServicePage } from '../services';
import { useConnect } from './useConnect';

/** The account of the location at an outside service, and functions to change it. */
export function useServiceAccount(service: IntegrationService) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization, isAdmin } = usePlace();
  const organizationId = organization.id;
  const { choice, confirmation, name } = getServicePage(service);
  const id = getAccountId(service, organizationId);
  const stored = useAppSelector(({ integrationAccountsReducers }) =>
    integrationAccountsReducers.accounts.find((each) => each.id === id),
  );
  const [attempt, setAttempt] = useState(1);
  const retry = () => setAttempt((latest) => latest + 1);
  const isConnected =
    getAccountField(organization, service, 'connectionStatus') !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;
  // Another administrator has disconnected the account. The next one is another account.
  const isObsolete = !isConnected && stored !== undefined;
  useEffect(() => {
    if (isObsolete) dispatch(INTEGRATION_ACCOUNT_REMOVE({ id }));
  }, [isObsolete, id]);

  const load = usePageAnswer(
    (place: { organizationId: string }) => dispatch(fetchIntegrationsAccountGet(service)(place)),
    isAdmin && isConnected ? { organizationId, attempt } : undefined,
  );
  const choices = usePageAnswer(
    async (place: { organizationId: string }) => choice?.fetch(place, dispatch),
    choice && isConnected && stored ? { organizationId, attempt } : undefined,
  );

  const chosen = choice && stored?.[choice.field];
  const isGone =
    !choices.isLoading && choices.answer && chosen != null && !choices.answer.some(({ id }) => isSameId(id, chosen));
  // A choice that the service no longer offers shows as not selected. The next change also saves that.
  const goneChoice: Partial<IntegrationAccount> = choice && isGone ? { [choice.field]: null } : {};
  const account = isConnected && stored ? { ...stored, ...goneChoice } : undefined;
  const seen = { ...getSeenAccount(account), ...(choice && { [choice.field]: chosen }) };
  const saveChange = useFieldChange<IntegrationAccount>('account', id, seen);
  const change = (changes: Partial<IntegrationAccount>) => saveChange({ ...goneChoice, ...changes });

  const texts = { integration: name };
  const disconnection = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Disconnect {integration}' }, texts),
      text: confirmation
        ? intl.formatMessage(confirmation, texts)
        : intl.formatMessage({ defaultMessage: 'Are you sure you want to disconnect {integration}?' }, texts),
    },
    () => {
      const decision = { organizationId, seen: getSeenAccount(account) };
      return runInOrder(id, () => dispatch(fetchIntegrationsAccountDisconnect(service)(decision)));
    },
  );

  return {
    ...useConnect(service),
    account,
    isConnected,
    isLoading: disconnection.isSubmitting || (!account && load.isLoading),
    /** Why there is no account to show. */
    error: load.error,
    retry,
    /** Name of the service in texts. */
    name,
    change,
    choices,
    chosenId: choice && account?.[choice.field],
    choose: (chosenId: string) => {
      const item = choices.answer?.find((each) => isSameId(each.id, chosenId));
      if (choice) change({ [choice.field]: item?.id ?? null });
    },
    disconnect: disconnection.submit,
  };
}

export type ServiceAccount = ReturnType<typeof useServiceAccount>;
