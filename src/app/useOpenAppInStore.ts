import { useAppSelector } from '@/data/store/hooks';
import { openAppStorePage } from '@/platform/opener';
import { rootChoice } from '@/ui/navigation/rootChoice';

/**
 * Opens the app's page in the phone's store. The network's record knows the app's number there on iOS. Absent on a kiosk:
 * what starts after that is the administrator's app, whoever stands before it.
 */
export function useOpenAppInStore() {
  const iosAppStoreId = useAppSelector((state) => state.networkReducers.network?.iosAppStoreId);
  const isKiosk = rootChoice.useValue() !== null;
  return isKiosk ? undefined : () => openAppStorePage(iosAppStoreId);
}
