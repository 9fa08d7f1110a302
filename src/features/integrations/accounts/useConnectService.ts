import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSubmit } from '@/data/hooks/useSubmit';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { useAppDispatch } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchIntegrationsAccountConnect } from '../api/accountCalls';
import { windowOpen } from '../connect/windowOpen';
import { useConnectPortal } from './useConnectPortal';

/**
 * Returns a function that connects a service, either with a dialog for API keys or on the service's own page (OAuth).
 */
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
        // Connect a captive portal next, because the account is useless without one.
        pageCloseCallback: service === 'IRONWIFI' ? connectPortal : undefined,
      });
    const credentials = await windowOpen(service);
    if (credentials) await login.submit(credentials);
  };

  return { connect, isConnecting: login.isSubmitting };
}
