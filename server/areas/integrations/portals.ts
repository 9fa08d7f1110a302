import { EXCEPTION_INVALID_PARAMS, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND } from '@/data/api/exceptions';
import { allowAdministrator, findOrganization } from '../../access';
import type { Api, Call } from '../../api';
import { findAccount } from '../../integrationAccounts';
import { findRecord, readObject } from '../../records';
import { Refusal } from '../../refusal';
import { iwNetworks } from './data';

const path = '/integrations/ironwifi/v1.0';

/** The captive portals by which people at a location sign in to the Wi-Fi. */
export function addPortalCalls({ get, post, put, delete: remove }: Api) {
  get(`${path}/networks`, (call) => {
    allowConnected(call, call.query.organizationRef);
    return { iwNetworks };
  });

  get(`${path}/captive_portals`, (call) => {
    allowConnected(call, call.query.organizationRef);
    return {
      iwCaptivePortals: call.data.captivePortals
        .filter(({ iwNetworkId }) => iwNetworkId === call.query.iwNetworkId)
        .map(({ id, name, nasname, organizationRef }) => ({
          id,
          name,
          nasname,
          isUsed: organizationRef !== undefined,
        })),
    };
  });

  post(`${path}/captive_portals`, (call) => {
    const organizationRef = allowConnected(call, call.body.organizationId);
    const sent = readObject(call.body.iwCaptivePortal);
    const portal = findRecord(call.data.captivePortals, sent.id, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND);
    if (portal.organizationRef) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'The portal is in use.');
    return { iwCaptivePortal: present(Object.assign(portal, { organizationRef }, readAccess(sent))) };
  });

  put(`${path}/captive_portals/:portalId`, (call) => ({
    iwCaptivePortal: present(Object.assign(findOwn(call), readAccess(readObject(call.body.iwCaptivePortal)))),
  }));

  remove(`${path}/captive_portals/:portalId`, (call) => {
    findOwn(call).organizationRef = undefined;
  });
}

type Portal = Call['data']['captivePortals'][number];

const present = ({ iwNetworkId, organizationRef, ...portal }: Portal) => portal;

const readAccess = ({ planAccess, roomBookingAccess, deskBookingAccess }: Record<string, unknown>) => ({
  planAccess: planAccess === true,
  roomBookingAccess: roomBookingAccess === true,
  deskBookingAccess: deskBookingAccess === true,
});

function allowConnected(call: Call, organizationRef: unknown): string {
  const organization = findOrganization(call, organizationRef);
  allowAdministrator(call, organization.id);
  if (!findAccount(call.data, organization, 'IRONWIFI'))
    throw new Refusal(EXCEPTION_INVALID_PARAMS, 'IronWiFi is not connected.');
  return organization.id;
}

/** Requests name a portal only: whose it is decides who may change it. */
function findOwn(call: Call<{ portalId: string }>): Portal {
  const used = call.data.captivePortals.filter(({ organizationRef }) => organizationRef);
  const portal = findRecord(used, call.parameters.portalId, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND);
  allowAdministrator(call, portal.organizationRef);
  return portal;
}
