import { hasMembershipInNetwork, hasMembershipRoleInformationAccess } from '@/data/access/access';
import { EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS } from '@/data/api/exceptions';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { assertAdministrator, assertAllowed, findOrganization, getRole } from '../../access';
import type { Area, Call } from '../../api';
import { parseFields } from '../../fields';
import { findUploadedMedia } from '../../files';
import { changeBilling } from '../../money/subscriptions';
import { answerLocationUpload } from '../../uploads';
import { informationChecks, settingsChecks } from './changes';
import { keepLocalTimes } from './localTimes';
import { presentOrganization } from './present';

export const calls: Area = ({ get, open, patch, post }) => {
  open.get('/organizations/v1.0', (call) => ({
    organizations: call.data.organizations
      .filter(({ networkRef }) => networkRef === call.query.networkRef)
      .map((organization) => presentOrganization(call, organization)),
  }));

  open.get('/organizations/v1.0/:organizationId', (call) => ({
    organization: presentOrganization(call, findOrganization(call, call.parameters.organizationId)),
  }));

  open.get('/organizations/v1.3/:organizationId/translation', (call) => {
    const organization = findOrganization(call, call.parameters.organizationId);
    assertAllowed(hasMembershipRoleInformationAccess(getRole(call, organization.id), organization));
    return { text: `${organization.description} (${call.query.locale})` };
  });

  patch('/organizations/v1.3/:organizationId', (call) => {
    const organization = findAdministeredLocation(call);
    const changes = parseFields(call.body.organization, settingsChecks, EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS);
    const { timezoneId } = organization;
    Object.assign(organization, changes);
    if (organization.timezoneId !== timezoneId) keepLocalTimes(call.data, organization, timezoneId);
    const isBillingChanged = Object.keys(changes).some(
      (name) => name.startsWith('tax') || name === 'chargeCardEnabled',
    );
    if (isBillingChanged) changeBilling(call.data, organization.id);
  });

  post('/organizations/v1.3/:organizationId', (call): { organization: Organization } => {
    const organization = findAdministeredLocation(call);
    const { media, ...changes } = parseFields(
      call.body.organization,
      informationChecks,
      EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS,
    );
    Object.assign(organization, changes, media && { media: findUploadedMedia(call.data, media) });
    return { organization: presentOrganization(call, organization) };
  });

  post('/organizations/v1.3/images/upload_url', answerLocationUpload);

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
