import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_CHANGED_MEANWHILE, EXCEPTION_KISI_LOGIN_2FA_REQUIRED } from '@/data/api/exceptions';
import { SilentError } from '@/data/api/silentError';
import {
  type ConnectModal,
  getIntegrationService,
  INTEGRATION_SERVICES,
  type IntegrationService,
} from '@/data/records/integrationServices';
import { useAppDispatch } from '@/data/store/hooks';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchIntegrationsAccountConnect } from '../api/accountCalls';
import { connectForms, kisiCodeForm } from '../connect/connectForms';
import { type Credentials, FormCredentials } from '../connect/FormCredentials';

export interface ConnectParameters {
  organizationId: string;
  /** Called after the dialog has closed. */
  pageCloseCallback?: () => void;
}

/** The dialog to connect a service with API keys or a login. The route name determines the service. */
function ModalSettingsIntegrationConnect({ route }: ModalProps<ConnectParameters>) {
  const { organizationId, pageCloseCallback } = route.params;
  const modal = useRoute().name as ConnectModal;
  const service = INTEGRATION_SERVICES.find(
    (each) => getIntegrationService(each).connectModal === modal,
  ) as IntegrationService;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  /** The credentials entered in the first step, if the service also needs a two-factor code. */
  const [login, setLogin] = useState<Credentials>();

  const connect = async (typed: Credentials) => {
    const credentials = { ...login, ...typed };
    const sent = getIntegrationService(service).hasLogin ? credentials : { account: credentials };
    try {
      await dispatch(fetchIntegrationsAccountConnect(service)({ ...sent, organizationId }));
    } catch (error) {
      const { type } = error as ApiError;
      // Another administrator has already connected the service, as the page below shows.
      if (type === EXCEPTION_CHANGED_MEANWHILE) close();
      if (type !== EXCEPTION_KISI_LOGIN_2FA_REQUIRED) throw error;
      setLogin(credentials);
      throw new SilentError();
    }
  };
  const finish = () => {
    close();
    pageCloseCallback?.();
  };

  return login ? (
    <FormCredentials
      key="code"
      {...kisiCodeForm}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Verify' })}
      connect={connect}
      onConnected={finish}
    />
  ) : (
    <FormCredentials
      {...connectForms[modal]}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Connect' })}
      connect={connect}
      onConnected={finish}
    />
  );
}

export default withMiddlewareLoginRequired(ModalSettingsIntegrationConnect);
