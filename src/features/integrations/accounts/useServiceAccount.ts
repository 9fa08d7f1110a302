import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { isSameId } from '@/data/helpers/ids';
import { usePlace } from '@/data/hooks/place';
import { useAskAgain } from '@/data/hooks/useAskAgain';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getAccountField, type IntegrationService } from '@/data/records/integrationServices';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchIntegrationsAccountDisconnect, fetchIntegrationsAccountPatch } from '../api/accountCalls';
import { changeAccount } from '../api/changeAccount';
import { getServicePage } from '../services';
import { useAccountSaves } from './useAccountSaves';
import { useConnect } from './useConnect';

/** The account that a location has at an outside service, as the service's page shows and changes it. */
export function useServiceAccount(service: IntegrationService) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization, isAdmin } = usePlace();
  const organizationId = organization.id;
  const { choice, confirmation, getOptions, name } = getServicePage(service);
  const [account, setAccount] = useState<IntegrationAccount>();
  const [error, setError] = useState<ApiError>();
  const [attempt, setAttempt] = useState(1);
  const isConnected =
    getAccountField(organization, service, 'connectionStatus') !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;

  const isMissing = isAdmin && isConnected && !account;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew.
  useEffect(() => {
    if (!isMissing) return;
    let isAwaited = true;
    const load = async () => {
      try {
        const { payload } = await dispatch(fetchIntegrationsAccountGet(service)({ organizationId }));
        if (isAwaited) setAccount(payload.account);
      } catch (failure) {
        if (isAwaited) setError(failure as ApiError);
      }
    };
    // Whoever connects the service hands its account over a moment after the location has heard of it.
    const timer = setTimeout(load);
    return () => {
      isAwaited = false;
      clearTimeout(timer);
      setError(undefined);
    };
  }, [isMissing, attempt]);

  const retry = () => setAttempt(attempt + 1);
  useAskAgain(retry, error);

  const choices = useLatestAnswer(
    async (place: { organizationId: string }) => choice?.fetch(place, dispatch),
    choice && isConnected && account ? { organizationId } : undefined,
  );
  // What is not offered any more counts as not chosen. The server hears of that with the next change.
  const isChoiceGone =
    choice && account && choices.answer && !choices.answer.some(({ id }) => isSameId(id, account[choice.field]));

  const saves = useAccountSaves({
    setAccount,
    patch: (change) => fetchIntegrationsAccountPatch(service)({ account: change, organizationId }),
    update: async (changes) =>
      (await dispatch(changeAccount(service, getOptions)({ organizationId, edited: changes }))).payload.account,
    onFailure: () => void dispatch(fetchOrganizationGet({ organizationId })).catch(() => undefined),
  });
  const goneChoice = isChoiceGone && { [choice.field]: null };
  const shown: IntegrationAccount | undefined =
    account && Object.assign({}, account, goneChoice, ...saves.sentSwitches);
  const changeOptions = (changes: Partial<IntegrationAccount>) => saves.saveOptions({ ...goneChoice, ...changes });

  const texts = { integration: name };
  const disconnection = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Disconnect {integration}' }, texts),
      text: confirmation
        ? intl.formatMessage(confirmation, texts)
        : intl.formatMessage({ defaultMessage: 'Are you sure you want to disconnect {integration}?' }, texts),
    },
    () => saves.endWith(() => dispatch(fetchIntegrationsAccountDisconnect(service)({ organizationId }))),
    () => setAccount(undefined),
  );

  return {
    ...useConnect(service, setAccount),
    account: shown,
    setAccount,
    isConnected,
    isLoading: disconnection.isSubmitting || (isMissing && !error),
    /** Why there is no account to show. */
    error,
    retry,
    /** What the service is called in texts. */
    name,
    saveSwitch: saves.saveSwitch,
    changeOptions,
    choices,
    chosenId: choice && shown?.[choice.field],
    choose: (id: string) => {
      const chosen = choices.answer?.find((each) => isSameId(each.id, id));
      if (choice) changeOptions({ [choice.field]: chosen?.id ?? null });
    },
    disconnect: disconnection.submit,
  };
}

export type ServiceAccount = ReturnType<typeof useServiceAccount>;
