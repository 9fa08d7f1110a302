import { useAppSelector } from '@/data/store/hooks';
import { openAppStorePage } from '@/platform/opener';
import { rootChoice } from '@/ui/navigation/rootChoice';

/**
 * Returns a function that opens the app store. Undefined in a kiosk, because the updated app would start with the
 * administrator's account.
 */
export function useOpenAppInStore() {
  const iosAppStoreId = useAppSelector((state) => state.networkReducers.network?.iosAppStoreId);
  const isKiosk = rootChoice.useValue() !== null;
  return isKiosk ? undefined : () => openAppStorePage(iosAppStoreId);
}
