import { createEditThunk, createMutualDependencies } from '@/data/api/createEditThunk';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationUpdate } from './fetchOrganizationUpdate';

/** Updates the information about a location. */
export const changeOrganization = createEditThunk('organization', fetchOrganizationGet, fetchOrganizationUpdate, {
  texts: ['description', 'policyDetails'],
  // A password belongs to one Wi-Fi network.
  dependsOn: createMutualDependencies('wifiSSID', 'wifiPassword'),
});
