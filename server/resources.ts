import type { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import { hasResourcesAccess } from '@/data/helpers/access';
import type { Resource } from '@/data/helpers/resources';
import { type Asking, findOrganization, getMembership, isAdministrator } from './access';

/** Whether the viewer may see a room or a desk. `hasFeatureAccess` tells who may use rooms, or desks, at a location. */
export function isResourceVisible(
  asking: Asking,
  resource: Resource,
  hasFeatureAccess: typeof hasMembershipRoleDesksAccess,
) {
  const organization = findOrganization(asking, resource.organizationRef);
  const membership = getMembership(asking, organization.id);
  return (
    isAdministrator(asking, organization.id) ||
    (hasFeatureAccess(membership?.roleType, organization) && hasResourcesAccess({ membership, resource }))
  );
}
