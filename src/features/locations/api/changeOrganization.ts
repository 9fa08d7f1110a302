import { storeChange, together } from '@/data/api/storeChange';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationUpdate } from './fetchOrganizationUpdate';

/** What a location tells about itself. */
export const changeOrganization = storeChange('organization', fetchOrganizationGet, fetchOrganizationUpdate, {
  texts: ['description', 'policyDetails'],
  // A password opens one network.
  isFor: together('wifiSSID', 'wifiPassword'),
});
