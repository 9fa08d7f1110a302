import { createEditThunk, createMutualDependencies } from '@/data/api/createEditThunk';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchOrganizationUpdate } from './fetchOrganizationUpdate';

/** What a location tells about itself. */
export const changeOrganization = createEditThunk('organization', fetchOrganizationGet, fetchOrganizationUpdate, {
  texts: ['description', 'policyDetails'],
  // A password opens one network.
  dependsOn: createMutualDependencies('wifiSSID', 'wifiPassword'),
});
