import { EXCEPTION_INVALID_PARAMS, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND } from '@/data/api/exceptions';
import { assertAdministrator, findOrganization } from '../../access';
import type { Api, Call } from '../../api';
import { findIntegrationAccount } from '../../integrationAccounts';
import { findRecord, parseObject } from '../../records';
import { RequestError } from '../../requestError';
import { iwNetworks } from './data';

const path = '/integrations/ironwifi/v1.0';

/** Captive portals, through which users sign in to a location's Wi-Fi. */
export function addPortalRoutes({ get, post, put, delete: remove }: Api) {
  get(`${path}/networks`, (call) => {
    assertConnected(call, call.query.organizationRef);
    return { iwNetworks };
  });

  get(`${path}/captive_portals`, (call) => {
    assertConnected(call, call.query.organizationRef);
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
    const organizationRef = assertConnected(call, call.body.organizationId);
    const sent = parseObject(call.body.iwCaptivePortal);
    const portal = findRecord(call.data.captivePortals, sent.id, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND);
    if (portal.organizationRef) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'The portal is in use.');
    return { iwCaptivePortal: serializePortal(Object.assign(portal, { organizationRef }, parsePortalAccess(sent))) };
  });

  put(`${path}/captive_portals/:portalId`, (call) => ({
    iwCaptivePortal: serializePortal(
      Object.assign(findAdministeredPortal(call), parsePortalAccess(parseObject(call.body.iwCaptivePortal))),
    ),
  }));

  remove(`${path}/captive_portals/:portalId`, (call) => {
    findAdministeredPortal(call).organizationRef = undefined;
  });
}

type Portal = Call['data']['captivePortals'][number];

const serializePortal = ({ iwNetworkId, organizationRef, ...portal }: Portal) => portal;

const parsePortalAccess = ({ planAccess, roomBookingAccess, deskBookingAccess }: Record<string, unknown>) => ({
  planAccess: planAccess === true,
  roomBookingAccess: roomBookingAccess === true,
  deskBookingAccess: deskBookingAccess === true,
});

function assertConnected(call: Call, organizationRef: unknown): string {
  const organization = findOrganization(call, organizationRef);
  assertAdministrator(call, organization.id);
  if (!findIntegrationAccount(call.data, organization, 'IRONWIFI'))
    throw new RequestError(EXCEPTION_INVALID_PARAMS, 'IronWiFi is not connected.');
  return organization.id;
}

/** Requests contain only the portal's id, so check that the viewer is an administrator of the portal's location. */
function findAdministeredPortal(call: Call<{ portalId: string }>): Portal {
  const used = call.data.captivePortals.filter(({ organizationRef }) => organizationRef);
  const portal = findRecord(used, call.parameters.portalId, EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND);
  assertAdministrator(call, portal.organizationRef);
  return portal;
}
