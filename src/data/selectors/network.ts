import { getOperatorSiteUrl } from '@/data/api/addresses';
import type { Network } from '@/data/records/network';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';

/** Every screen stands behind the network gate, so there the record is always held. */
export const selectNetwork = (state: RootState) => state.networkReducers.network as Network;

export const useSelectorNetwork = () => useAppSelector(selectNetwork);
export const useSelectorNetworkId = () => useAppSelector((state) => selectNetwork(state).id);
export const useSelectorNetworkDomain = () => useAppSelector((state) => selectNetwork(state).domain);
export const useSelectorNetworkCustomDomain = () => useAppSelector((state) => selectNetwork(state).customDomain);

/** The host of the network's own pages, without a scheme. */
export const useSelectorNetworkSubdomain = () =>
  useAppSelector((state) => getOperatorSiteUrl(selectNetwork(state).subdomain).replace(/^https?:\/\//, ''));

/** The origin of the network's payment and setup pages. */
export const useSelectorNetworkPaymentUrl = () =>
  useAppSelector((state) => getOperatorSiteUrl(selectNetwork(state).subdomain));
