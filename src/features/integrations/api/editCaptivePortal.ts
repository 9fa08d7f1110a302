import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { fetchIntegrationsIronWifiCaptivePortalUpdate } from './captivePortalCalls';

const fetchCaptivePortal = createListItemFetcher(
  'iwCaptivePortal',
  fetchIntegrationsAccountGet('IRONWIFI'),
  ({ payload }) => payload.account.iwCaptivePortals,
);

/** Changes which users a captive portal lets into the Wi-Fi. */
export const editCaptivePortal = createEditThunk(
  'iwCaptivePortal',
  fetchCaptivePortal,
  ({ iwCaptivePortal, organizationId }) =>
    () =>
      fetchIntegrationsIronWifiCaptivePortalUpdate({ iwCaptivePortal, organizationId }),
);
