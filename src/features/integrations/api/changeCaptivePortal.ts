import { fetchAmong, storeChange } from '@/data/api/storeChange';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import { fetchIntegrationsIronWifiCaptivePortalUpdate } from './captivePortalCalls';

const fetchCaptivePortal = fetchAmong(
  'iwCaptivePortal',
  fetchIntegrationsAccountGet('IRONWIFI'),
  ({ payload }) => payload.account.iwCaptivePortals,
);

/** Changes whom a captive portal lets in. */
export const changeCaptivePortal = storeChange(
  'iwCaptivePortal',
  fetchCaptivePortal,
  ({ iwCaptivePortal, organizationId }) =>
    () =>
      fetchIntegrationsIronWifiCaptivePortalUpdate({ iwCaptivePortal, organizationId }),
);
