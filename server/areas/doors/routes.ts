import { hasMembershipRoleAccessKisiAccess } from '@/data/access/access';
import { EXCEPTION_KISI_UNLOCK_ERROR } from '@/data/api/exceptions';
import { assertAdministrator, assertAllowed, findOrganization, getRole } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { findIntegrationAccount } from '../../integrationAccounts';
import { findRecord } from '../../records';
import { RequestError } from '../../requestError';

const MAX_UNLOCK_DISTANCE = 200;

/** Doors that can be unlocked with the app, and their access groups. */
export const addRoutes: AddAreaRoutes = ({ get, post }) => {
  get('/integrations/kisi/v1.0/locks', (call) => {
    return { locks: findLocks(call, call.query.organizationRef).map(({ position, placeId, ...lock }) => lock) };
  });

  post('/integrations/kisi/v1.0/locks/:lockId/unlock', (call) => {
    const { parameters, body } = call;
    const lock = findRecord(findLocks(call, body.organizationRef), parameters.lockId, EXCEPTION_KISI_UNLOCK_ERROR);
    if (!lock.isOnline) throwUnlockError('The door is offline. Try again in a few minutes.');
    if (lock.isLockedDown) throwUnlockError('The door is locked down. Ask the staff to let you in.');
    if (lock.geofenceRestrictionEnabled && !isNearDoor(lock.position, body))
      throwUnlockError('Move closer to the door, and allow the app to use your location.');
  });

  get('/integrations/kisi/v1.0/groups', (call) => {
    assertAdministrator(call, call.query.organizationRef);
    return {
      groups: call.data.kisiGroups
        .filter(({ organizationRef }) => organizationRef === call.query.organizationRef)
        .map(({ id, name }) => ({ id, name })),
    };
  });

  get('/integrations/saltoks/v1.0/access_groups', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    assertAdministrator(call, organization.id);
    const chosenSite = findIntegrationAccount(call.data, organization, 'SALTOKS')?.siteId;
    return {
      accessGroups: call.data.saltoksAccessGroups
        .filter(({ organizationRef, siteId }) => organizationRef === organization.id && siteId === chosenSite)
        .map(({ id, title }) => ({ id, title })),
    };
  });
};

/** Doors of a location. If the location has selected a place in Kisi, only the doors of that place. */
function findLocks(call: Call, organizationRef: unknown) {
  const organization = findOrganization(call, organizationRef);
  assertAllowed(hasMembershipRoleAccessKisiAccess(getRole(call, organization.id), organization));
  const chosenPlace = findIntegrationAccount(call.data, organization, 'KISI')?.placeId;
  return call.data.locks.filter(
    (lock) => lock.organizationRef === organization.id && (!chosenPlace || lock.placeId === chosenPlace),
  );
}

function throwUnlockError(message: string): never {
  throw new RequestError(EXCEPTION_KISI_UNLOCK_ERROR, message);
}

/** Calculates on a flat surface, which is accurate enough for short distances. */
function isNearDoor(door: { latitude: number; longitude: number } | undefined, { latitude, longitude }: Call['body']) {
  if (!door || typeof latitude !== 'number' || typeof longitude !== 'number') return false;
  const metresPerDegree = 111_320;
  const north = (latitude - door.latitude) * metresPerDegree;
  const east = (longitude - door.longitude) * metresPerDegree * Math.cos((door.latitude * Math.PI) / 180);
  return Math.hypot(north, east) <= MAX_UNLOCK_DISTANCE;
}
