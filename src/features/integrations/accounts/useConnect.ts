import type { Dispatch, SetStateAction } from 'react';
import { usePlace } from '@/data/hooks/place';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getService, type IntegrationService } from '@/data/records/integrationServices';
import { useAppDispatch } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchIntegrationsAccountConnect } from '../api/accountCalls';
import { windowOpen } from '../connect/windowOpen';
import { useConnectPortal } from './useConnectPortal';

/** Connects a service: by its dialog, or on the service's own page. */
export function useConnect(
  service: IntegrationService,
  setAccount: Dispatch<SetStateAction<IntegrationAccount | undefined>>,
) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { id: organizationId } = usePlace().organization;
  const connectPortal = useConnectPortal(setAccount);

  const login = useSubmit(
    async (credentials: string) => {
      const call = fetchIntegrationsAccountConnect(service)({ credentials, organizationId });
      return (await dispatch(call)).payload.account;
    },
    { onSuccess: setAccount },
  );

  const connect = async () => {
    const { connectModal } = getService(service);
    if (connectModal)
      return navigation.navigate(connectModal, {
        organizationId,
        pageCloseBeforeCallback: setAccount,
        // Without a portal nobody could use the account.
        pageCloseCallback: service === 'IRONWIFI' ? connectPortal : undefined,
      });
    const credentials = await windowOpen(service);
    if (credentials) await login.submit(credentials);
  };

  return { connect, isConnecting: login.isSubmitting };
}
