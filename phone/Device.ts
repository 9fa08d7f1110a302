export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number };
  timestamp: number;
}

/** As the server sends it. */
export interface Push {
  messageId?: string;
  data?: Record<string, string>;
  notification?: { title?: string; body?: string };
}

export type PermissionName = 'calendar' | 'notifications' | 'photos' | 'position';

/** What the phone's owner has set, and where they are. */
export interface Device {
  /** The link that opens the app. */
  link?: string;
  /** The push whose tap opens the app. */
  push?: Push;
  colorScheme?: 'dark' | 'light';
  locale?: string;
  /** May change while the app is open: people travel. */
  timeZone?: string;
  position?: Position;
  permissions?: Partial<Record<PermissionName, boolean>>;
}
