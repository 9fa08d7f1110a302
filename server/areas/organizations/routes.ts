import { hasMembershipInNetwork, hasMembershipRoleInformationAccess } from '@/data/access/access';
import { EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS } from '@/data/api/exceptions';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { assertAdministrator, assertAllowed, findOrganization, getRole } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { parseFields } from '../../fields';
import { findUploadedMedia } from '../../files';
import { applyBillingSettings } from '../../money/subscriptions';
import { createLocationUploadTarget } from '../../uploads';
import { preserveLocalTimes } from './localTimes';
import { serializeOrganization } from './serialize';
import { informationValidators, settingsValidators } from './validators';

export const addRoutes: AddAreaRoutes = ({ get, open, patch, post }) => {
  open.get('/organizations/v1.0', (call) => ({
    organizations: call.data.organizations
      .filter(({ networkRef }) => networkRef === call.query.networkRef)
      .map((organization) => serializeOrganization(call, organization)),
  }));

  open.get('/organizations/v1.0/:organizationId', (call) => ({
    organization: serializeOrganization(call, findOrganization(call, call.parameters.organizationId)),
  }));

  open.get('/organizations/v1.3/:organizationId/translation', (call) => {
    const organization = findOrganization(call, call.parameters.organizationId);
    assertAllowed(hasMembershipRoleInformationAccess(getRole(call, organization.id), organization));
    return { text: `${organization.description} (${call.query.locale})` };
  });

  patch('/organizations/v1.3/:organizationId', (call) => {
    const organization = findAdministeredLocation(call);
    const changes = parseFields(
      call.body.organization,
      settingsValidators,
      EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS,
    );
    const { timezoneId } = organization;
    Object.assign(organization, changes);
    if (organization.timezoneId !== timezoneId) preserveLocalTimes(call.data, organization, timezoneId);
    const isBillingChanged = Object.keys(changes).some(
      (name) => name.startsWith('tax') || name === 'chargeCardEnabled',
    );
    if (isBillingChanged) applyBillingSettings(call.data, organization.id);
  });

  post('/organizations/v1.3/:organizationId', (call): { organization: Organization } => {
    const organization = findAdministeredLocation(call);
    const { media, ...changes } = parseFields(
      call.body.organization,
      informationValidators,
      EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS,
    );
    Object.assign(organization, changes, media && { media: findUploadedMedia(call.data, media) });
    return { organization: serializeOrganization(call, organization) };
  });

  post('/organizations/v1.3/images/upload_url', createLocationUploadTarget);

  get('/integrations/ironwifi/v1.0/networks_ssids', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    assertAllowed(hasMembershipInNetwork(getRole(call, organization.id)));
    const { iwConnectionStatus, title, wifiSSID } = organization;
    const isConnected = iwConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED;
    return { ssids: isConnected ? [wifiSSID, `${title} Events`] : [] };
  });
};

function findAdministeredLocation(call: Call<{ organizationId: string }>): Organization {
  const organization = findOrganization(call, call.parameters.organizationId);
  assertAdministrator(call, organization.id);
  return organization;
}
