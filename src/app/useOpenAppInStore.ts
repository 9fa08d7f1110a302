import { useStore } from 'react-redux';
import type { AppStore } from '@/data/store/createStore';
import { openAppStorePage } from '@/platform/opener';

/** Opens the app's page in the phone's store. The network's record knows the app's number there on iOS. */
export function useOpenAppInStore() {
  const store = useStore() as AppStore;
  return () => openAppStorePage(store.getState().networkReducers.network?.iosAppStoreId);
}
