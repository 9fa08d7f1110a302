export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number };
  timestamp: number;
}

export type PermissionName = 'calendar' | 'notifications' | 'photos' | 'position';

/** What the phone's owner has set, and where they are. */
export interface Device {
  /** The link that opens the app. */
  link?: string;
  colorScheme?: 'dark' | 'light';
  locale?: string;
  timeZone?: string;
  position?: Position;
  permissions?: Partial<Record<PermissionName, boolean>>;
}
