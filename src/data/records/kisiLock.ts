/** A door that Kisi can unlock. */
export interface KisiLock {
  id: string | number;
  name: string;
  organizationRef: string;
  isOnline?: boolean;
  isLockedDown?: boolean;
  /** Whether the door can only be unlocked from nearby. */
  geofenceRestrictionEnabled?: boolean;
  /** Only set in the app, after it has unlocked the door. */
  isUnlocked?: boolean;
}
