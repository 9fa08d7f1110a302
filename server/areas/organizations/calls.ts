import type { Organization } from '@/data/records/organization';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { getFileUrl } from '../../files';
import { readObject, readText } from '../../records';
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
  post('/organizations/v1.3/:organizationId', (call) => ({ organization: update(call) }));
};

function update(call: Call<{ organizationId: string }>): Organization {
  const { data, parameters, body } = call;
  const organization = findOrganization(call, parameters.organizationId);
  allowAdministrator(call, organization.id);

  Object.assign(organization, readChanges(readObject(body.organization)));
  organization.media = organization.media?.flatMap(({ key }) => {
    const url = getFileUrl(data, key);
    return url ? { key: readText(key), url, mime: data.files.get(key)?.type } : [];
  });
  return organization;
}
