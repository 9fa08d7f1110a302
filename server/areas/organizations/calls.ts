import type { Organization } from '@/data/records/organization';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { getFileUrl } from '../../files';
import { readObject, readText } from '../../records';
import { presentOrganization } from './present';

/** Beside the switches and the choices of who may see or write what. */
const changeableFields: string[] = [
  'title',
  'locale',
  'address',
  'description',
  'media',
  'phoneNumber',
  'email',
  'link',
  'wifiSSID',
  'wifiPassword',
  'policyDetails',
  'timezoneId',
  'taxIsInclusive',
  'taxRate',
  'billingAddress',
  'bankDetails',
  'billDueDays',
  'billingCycleAnchor',
  'roomBookingPeriod',
  'deskBookingPeriod',
  'roomBookForFree',
  'roomBookingFromTime',
  'roomBookingUntilTime',
  'roomBookingPublicFromTime',
  'roomBookingPublicUntilTime',
  'closedDays',
  'closedDaysPublic',
] satisfies (keyof Organization)[];

const isChangeable = (name: string) =>
  changeableFields.includes(name) || /(Enabled|VisibilityType|PermissionType)$/.test(name);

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

  const changes = Object.entries(readObject(body.organization)).filter(([name]) => isChangeable(name));
  Object.assign(organization, Object.fromEntries(changes));
  organization.media = organization.media?.flatMap(({ key }) => {
    const url = getFileUrl(data, key);
    return url ? { key: readText(key), url, mime: data.files.get(key)?.type } : [];
  });
  return organization;
}
