import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';

/** The groups of people whose keys open the doors of a room or a desk, by the service that knows them. */
export interface DoorAccessGroups {
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
}

/** The same as a form holds it: ids as texts, blank for none. */
export interface DoorAccessFormValues {
  kisiGroup: string;
  saltoksAccessGroup: string;
}

type DoorServiceStatuses = Pick<Organization, 'kisiConnectionStatus' | 'saltoKSConnectionStatus'>;

export const isKisiConnected = ({ kisiConnectionStatus }: DoorServiceStatuses) =>
  kisiConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED;

export const isSaltoksConnected = ({ saltoKSConnectionStatus }: DoorServiceStatuses) =>
  saltoKSConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED;

export const getDoorAccessFormValues = ({
  kisiGroupRef,
  saltoksAccessGroupRef,
}: DoorAccessGroups = {}): DoorAccessFormValues => ({
  kisiGroup: String(kisiGroupRef ?? ''),
  saltoksAccessGroup: saltoksAccessGroupRef ?? '',
});

/** What is saved: nothing about a service that the location is not connected to. */
export const getDoorAccessGroups = (
  { kisiGroup, saltoksAccessGroup }: DoorAccessFormValues,
  organization: DoorServiceStatuses,
): DoorAccessGroups => ({
  ...(isKisiConnected(organization) && { kisiGroupRef: kisiGroup ? Number(kisiGroup) : null }),
  ...(isSaltoksConnected(organization) && { saltoksAccessGroupRef: saltoksAccessGroup || null }),
});
