/** A door that the Kisi access service opens. */
export interface KisiLock {
  id: string | number;
  name: string;
  organizationRef: string;
  isOnline?: boolean;
  isLockedDown?: boolean;
  /** Opens only for a phone that is near. */
  geofenceRestrictionEnabled?: boolean;
  /** Set in the app after it opened the door. */
  isUnlocked?: boolean;
}
