import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';

/** Access groups at Kisi and SALTO KS whose members can open the doors of a room or desk. */
export interface DoorAccessGroups {
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
}

/** `DoorAccessGroups` as form values: ids are strings, and empty for no group. */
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

/** Returns the groups to save. Omits those of services that the location isn't connected to. */
export const getDoorAccessGroups = (
  { kisiGroup, saltoksAccessGroup }: DoorAccessFormValues,
  organization: DoorServiceStatuses,
): DoorAccessGroups => ({
  ...(isKisiConnected(organization) && { kisiGroupRef: kisiGroup ? Number(kisiGroup) : null }),
  ...(isSaltoksConnected(organization) && { saltoksAccessGroupRef: saltoksAccessGroup || null }),
});
