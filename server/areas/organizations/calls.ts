import type { Organization } from '@/data/records/organization';
import { allowAdministrator, allowIf, findOrganization, isAdministratorAnywhere } from '../../access';
import type { Area, Call } from '../../api';
import { readMedia } from '../../files';
import { readObject } from '../../records';
import { offerUpload } from '../../uploads';
import { readChanges } from './changes';
import { presentOrganization } from './present';

/** The locations of the network. */
export const calls: Area = ({ open, patch, post }) => {
  open.get('/organizations/v1.0', (call) => ({
    organizations: call.data.organizations.map((organization) => presentOrganization(call, organization)),
  }));

  open.get('/organizations/v1.0/:organizationId', (call) => ({
    organization: presentOrganization(call, findOrganization(call, call.parameters.organizationId)),
  }));

  patch('/organizations/v1.3/:organizationId', (call) => ({ organization: update(call) }));
  post('/organizations/v1.3/images/upload_url', (call) => {
    allowIf(isAdministratorAnywhere(call));
    return offerUpload('image')(call);
  });
  post('/organizations/v1.3/:organizationId', (call) => ({ organization: update(call) }));
};

function update(call: Call<{ organizationId: string }>): Organization {
  const { data, parameters, body } = call;
  const organization = findOrganization(call, parameters.organizationId);
  allowAdministrator(call, organization.id);

  Object.assign(organization, readChanges(readObject(body.organization)));
  organization.media = readMedia(data, organization.media);
  return organization;
}
