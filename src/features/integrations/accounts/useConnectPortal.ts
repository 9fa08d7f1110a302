import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';
import { getAccountId } from '@/data/records/integrationServices';
import { INTEGRATION_ACCOUNT_CHANGE } from '@/data/store/actions/integrations';
import { useAppDispatch, useAppStore } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Returns a function that opens the dialog for connecting another captive portal. */
export function useConnectPortal() {
  const navigation = useNavigation();
  const { id: organizationId } = useOrganizationContext().organization;
  const changePortals = useUpdatePortalsInStore();
  return () =>
    navigation.navigate('ModalSettingsIntegrationIronWifiCaptivePortalConnect', {
      organizationId,
      pageCloseBeforeCallback: (added) => changePortals((portals) => [...portals, added]),
    });
}

/** Returns a function that changes the captive portals of the location in the store. */
export function useUpdatePortalsInStore() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const id = getAccountId('IRONWIFI', useOrganizationContext().organization.id);
  return (change: (portals: IwCaptivePortal[]) => IwCaptivePortal[]) => {
    const { accounts } = store.getState().integrationAccountsReducers;
    const { iwCaptivePortals = [] } = accounts.find((account) => account.id === id) ?? {};
    dispatch(INTEGRATION_ACCOUNT_CHANGE({ id, changes: { iwCaptivePortals: change(iwCaptivePortals) } }));
  };
}
