import type { IntegrationAccount, IwCaptivePortal } from '@/data/records/integrationAccount';
import type { IntegrationService } from '@/data/records/integrationServices';

/** A location's account at a service. The connection status is stored on the location. */
export interface StoredIntegrationAccount extends Omit<IntegrationAccount, 'connectionStatus'> {
  /** Timestamp at which the current sync of members will be complete. */
  syncEndDate?: number;
}

interface IntegrationsData {
  integrationAccounts: { organizationRef: string; service: IntegrationService; account: StoredIntegrationAccount }[];
  /** All portals of the IronWiFi account. Those in use belong to a location. */
  captivePortals: (IwCaptivePortal & { iwNetworkId: string; organizationRef?: string })[];
}
declare module '../../data/data' {
  interface Data extends IntegrationsData {}
}

const HOUR = 3_600_000;

export const iwNetworks = [
  { id: 'iw-network-1', nasname: 'Offices' },
  { id: 'iw-network-2', nasname: 'Café and Terrace' },
];

/** Options that the services offer to every location. */
export const serviceChoices = {
  userGroups: [
    { id: 'ezeep-group-1', name: 'Members' },
    { id: 'ezeep-group-2', name: 'Colour printers' },
  ],
  places: [
    { id: 12, name: 'Pier' },
    { id: 7, name: 'Boathouse' },
  ],
  lists: [
    { id: 'audience-1', name: 'Newsletter' },
    { id: 'audience-2', name: 'Event guests' },
    { id: 'audience-3', name: 'All members' },
  ],
  sites: [
    { id: 'salto-site-1', title: 'Harbor Pier' },
    { id: 'salto-site-2', title: 'Warehouse' },
  ],
  tenants: [
    { id: 'xero-tenant-1', title: 'Harbor Workspaces GmbH' },
    { id: 'xero-tenant-2', title: 'Harbor Events Ltd' },
  ],
};

export const createData = (): IntegrationsData => ({
  integrationAccounts: [
    {
      organizationRef: 'harbor-pier',
      service: 'MAILCHIMP',
      account: {
        accountName: 'Harbor Workspaces',
        loginName: 'harbor-anna',
        loginEmail: 'anna@example.com',
        syncEnabled: true,
        listId: 'audience-3',
        organizationTagSyncEnabled: true,
        lastSyncDate: new Date(Date.now() - 27 * HOUR).toISOString(),
        lastSyncError: 'The audience has reached its limit of 500 contacts.',
      },
    },
  ],
  captivePortals: [
    {
      id: 'iw-portal-1',
      name: 'Members',
      nasname: 'Offices',
      iwNetworkId: 'iw-network-1',
      organizationRef: 'old-town-studios',
      planAccess: true,
      roomBookingAccess: true,
      deskBookingAccess: false,
    },
    { id: 'iw-portal-2', name: 'Event guests', nasname: 'Offices', iwNetworkId: 'iw-network-1' },
    { id: 'iw-portal-3', name: 'Guests', nasname: 'Café and Terrace', iwNetworkId: 'iw-network-2' },
  ],
});
