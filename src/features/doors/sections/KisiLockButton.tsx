import { useIsMounted } from '@/data/hooks/useIsMounted';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { KisiLock } from '@/data/records/kisiLock';
import { useAppDispatch } from '@/data/store/hooks';
import type { Position } from '@/platform/position/types';
import { fetchAccessKisiLockUnlock } from '../api/fetchAccessKisiLockUnlock';
import { ButtonLock } from './ButtonLock';

interface KisiLockButtonProps {
  lock: KisiLock;
  getPosition: () => Promise<Position | undefined>;
}

export function KisiLockButton({ lock, getPosition }: KisiLockButtonProps) {
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  const { submit, isSubmitting } = useSubmit(async () => {
    const position = lock.geofenceRestrictionEnabled ? await getPosition() : undefined;
    // Don't unlock the door if the user has left the page in the meantime.
    if (!isMounted.current) return;
    await dispatch(
      fetchAccessKisiLockUnlock({
        lockId: lock.id,
        organizationRef: lock.organizationRef,
        latitude: position?.latitude,
        longitude: position?.longitude,
      }),
    );
  });

  return (
    <ButtonLock
      label={lock.name}
      isOnline={lock.isOnline}
      isLockedDown={lock.isLockedDown}
      isUnlocked={lock.isUnlocked}
      isUnlocking={isSubmitting}
      onTap={submit}
    />
  );
}
