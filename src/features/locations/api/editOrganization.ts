import { createEditThunk, createMutualDependencies } from '@/data/api/createEditThunk';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationUpdate } from './fetchOrganizationUpdate';

/** Updates the information about a location. */
export const editOrganization = createEditThunk('organization', fetchOrganizationGet, fetchOrganizationUpdate, {
  texts: ['description', 'policyDetails'],
  // Reject a new password if another administrator has changed the name of the Wi-Fi network, and vice versa.
  dependsOn: createMutualDependencies('wifiSSID', 'wifiPassword'),
});
