import type { Dispatch, SetStateAction } from 'react';
import { usePlace } from '@/data/hooks/place';
import type { IntegrationAccount, IwCaptivePortal } from '@/data/records/integrationAccount';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Opens the dialog in which a location gets one more captive portal. */
export function useConnectPortal(setAccount: Dispatch<SetStateAction<IntegrationAccount | undefined>>) {
  const navigation = useNavigation();
  const { id: organizationId } = usePlace().organization;
  return () =>
    navigation.navigate('ModalSettingsIntegrationIronWifiCaptivePortalConnect', {
      organizationId,
      pageCloseBeforeCallback: (added) => setAccount(changePortals((portals) => [...portals, added])),
    });
}

/** Changes the captive portals that an account has by then. */
export const changePortals =
  (change: (portals: IwCaptivePortal[]) => IwCaptivePortal[]) =>
  (account: IntegrationAccount | undefined): IntegrationAccount | undefined =>
    account && { ...account, iwCaptivePortals: change(account.iwCaptivePortals ?? []) };
