import { isKisiConnected, isSaltoksConnected } from '@/data/access/doorAccess';
import { INTEGRATION_SYNC_STATUS_ERROR } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';

export interface DoorAccessError {
  integration: 'Kisi' | 'SALTO KS';
  error: string;
}

/** Returns the errors of the access control services that keep a subscription from opening doors. */
export function getDoorAccessErrors(subscription: Subscription, organization: Organization): DoorAccessError[] {
  const { kisiGroupSyncStatus, kisiGroupSyncError, saltoksAccessGroupSyncStatus, saltoksAccessGroupSyncError } =
    subscription;
  const errors: DoorAccessError[] = [];
  if (isKisiConnected(organization) && kisiGroupSyncStatus === INTEGRATION_SYNC_STATUS_ERROR && kisiGroupSyncError)
    errors.push({ integration: 'Kisi', error: kisiGroupSyncError });
  if (
    isSaltoksConnected(organization) &&
    saltoksAccessGroupSyncStatus === INTEGRATION_SYNC_STATUS_ERROR &&
    saltoksAccessGroupSyncError
  )
    errors.push({ integration: 'SALTO KS', error: saltoksAccessGroupSyncError });
  return errors;
}
