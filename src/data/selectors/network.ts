import { getOperatorSiteUrl } from '@/data/api/addresses';
import type { Network } from '@/data/records/network';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';

/** Never undefined on a screen, because the app renders the screens only after the network has loaded. */
export const selectNetwork = (state: RootState) => state.networkReducers.network as Network;

export const useSelectorNetwork = () => useAppSelector(selectNetwork);
export const useSelectorNetworkId = () => useAppSelector((state) => selectNetwork(state).id);
export const useSelectorNetworkDomain = () => useAppSelector((state) => selectNetwork(state).domain);
export const useSelectorNetworkCustomDomain = () => useAppSelector((state) => selectNetwork(state).customDomain);

/** Returns the host of the network's website, without `https://`. */
export const useSelectorNetworkSubdomain = () =>
  useAppSelector((state) => getOperatorSiteUrl(selectNetwork(state).subdomain).replace(/^https?:\/\//, ''));

/** Returns the origin of the network's pages for payments and for saving cards. */
export const useSelectorNetworkPaymentUrl = () =>
  useAppSelector((state) => getOperatorSiteUrl(selectNetwork(state).subdomain));
