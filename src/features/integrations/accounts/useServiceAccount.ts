import { useState } from 'react';
import { useIntl } from 'react-intl';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { isSameId } from '@/data/helpers/ids';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import { getSeenAccount, type IntegrationAccount } from '@/data/records/integrationAccount';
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
  const { choice, confirmation, getOptions = () => ({}), name } = getServicePage(service);
  const [account, setAccount] = useState<IntegrationAccount>();
  const [attempt, setAttempt] = useState(1);
  const retry = () => setAttempt((latest) => latest + 1);
  const isConnected =
    getAccountField(organization, service, 'connectionStatus') !== INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED;
  // Whatever is connected next is another account.
  if (!isConnected && account) setAccount(undefined);

  const choices = usePageAnswer(
    async (place: { organizationId: string }) => choice?.fetch(place, dispatch),
    choice && isConnected && account ? { organizationId, attempt } : undefined,
  );

  const chosen = choice && account?.[choice.field];
  const isGone =
    !choices.isLoading && choices.answer && chosen != null && !choices.answer.some(({ id }) => isSameId(id, chosen));
  /** What is not offered any more counts as not chosen. The server hears of that with the next change. */
  const withoutGone = (each: IntegrationAccount): IntegrationAccount =>
    choice && isGone && isSameId(each[choice.field], chosen) ? { ...each, [choice.field]: null } : each;
  const saves = useAccountSaves({
    setAccount,
    fetch: async () => (await dispatch(fetchIntegrationsAccountGet(service)({ organizationId }))).payload.account,
    patch: (change) => fetchIntegrationsAccountPatch(service)({ account: change, organizationId }),
    update: async (edited) => {
      const edit = { opened: getSeenAccount(account), edited, organizationId };
      return (await dispatch(changeAccount(service, (each) => getOptions(withoutGone(each)))(edit))).payload.account;
    },
  });
  const load = usePageAnswer(saves.load, isAdmin && isConnected ? { attempt } : undefined);
  const shown = account && withoutGone(Object.assign({}, account, ...saves.sentSwitches));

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
      return saves.endWith(() => dispatch(fetchIntegrationsAccountDisconnect(service)(decision)));
    },
  );

  return {
    ...useConnect(service, setAccount),
    account: shown,
    setAccount,
    isConnected,
    isLoading: disconnection.isSubmitting || (!account && load.isLoading),
    /** Why there is no account to show. */
    error: load.error,
    retry,
    /** What the service is called in texts. */
    name,
    saveSwitch: saves.saveSwitch,
    changeOptions: saves.saveOptions,
    choices,
    chosenId: choice && shown?.[choice.field],
    choose: (id: string) => {
      const chosen = choices.answer?.find((each) => isSameId(each.id, id));
      if (choice) saves.saveOptions({ [choice.field]: chosen?.id ?? null });
    },
    disconnect: disconnection.submit,
  };
}

export type ServiceAccount = ReturnType<typeof useServiceAccount>;
