import { useAppSelector } from '@/data/store/hooks';
import { openAppStorePage } from '@/platform/opener';

/** Opens the app's page in the phone's store. The network's record knows the app's number there on iOS. */
export function useOpenAppInStore() {
  const iosAppStoreId = useAppSelector((state) => state.networkReducers.network?.iosAppStoreId);
  return () => openAppStorePage(iosAppStoreId);
}
