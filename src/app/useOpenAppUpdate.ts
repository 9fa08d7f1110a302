import { useAppSelector } from '@/data/store/hooks';
import { openAppUpdate } from '@/platform/opener';
import { activeKiosk } from '@/ui/navigation/activeKiosk';

/**
 * Returns a function that opens the app store. Undefined in a kiosk, because the updated app would start with the
 * administrator's account.
 */
export function useOpenAppUpdate() {
  const iosAppStoreId = useAppSelector((state) => state.networkReducers.network?.iosAppStoreId);
  const isKiosk = activeKiosk.useValue() !== null;
  return isKiosk ? undefined : () => openAppUpdate(iosAppStoreId);
}
