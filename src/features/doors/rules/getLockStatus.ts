import type { IntlShape } from 'react-intl';
import type { KisiLock } from '@/data/records/kisiLock';

export interface LockState extends Pick<KisiLock, 'isOnline' | 'isLockedDown' | 'isUnlocked'> {
  isUnlocking: boolean;
}

export function getLockStatus({
  intl,
  isOnline,
  isLockedDown,
  isUnlocking,
  isUnlocked,
}: LockState & { intl: IntlShape }): string {
  if (!isOnline) return intl.formatMessage({ defaultMessage: 'Offline' });
  if (isLockedDown) return intl.formatMessage({ defaultMessage: 'Locked Down' });
  if (isUnlocking) return intl.formatMessage({ defaultMessage: 'Unlocking' });
  if (isUnlocked) return intl.formatMessage({ defaultMessage: 'Unlocked' });
  return intl.formatMessage({ defaultMessage: 'Locked' });
}
