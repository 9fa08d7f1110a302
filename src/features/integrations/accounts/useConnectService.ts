import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSubmit } from '@/data/hooks/useSubmit';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { useAppDispatch } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchIntegrationsAccountConnect } from '../api/accountCalls';
import { windowOpen } from '../connect/windowOpen';
import { useConnectPortal } from './useConnectPortal';

/** Connects a service: by its dialog, or on the service's own page. */
export function useConnectService(service: IntegrationService) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { id: organizationId } = useOrganizationContext().organization;
  const connectPortal = useConnectPortal();

  const login = useSubmit((credentials: string) =>
    dispatch(fetchIntegrationsAccountConnect(service)({ credentials, organizationId })),
  );

  const connect = async () => {
    const { connectModal } = getIntegrationService(service);
    if (connectModal)
      return navigation.navigate(connectModal, {
        organizationId,
        // Without a portal nobody could use the account.
        pageCloseCallback: service === 'IRONWIFI' ? connectPortal : undefined,
      });
    const credentials = await windowOpen(service);
    if (credentials) await login.submit(credentials);
  };

  return { connect, isConnecting: login.isSubmitting };
}
