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

/** One that the app shows itself. */
export interface Notification {
  content: { data?: object; dataString?: string };
  /** When it was to show. Pushes have another kind. */
  trigger: object;
}

export type PermissionName = 'calendar' | 'notifications' | 'photos' | 'position';

/** What the phone's owner has set, and where they are. */
export interface Device {
  /** The link that opens the app. */
  link?: string;
  /** The push whose tap opens the app. */
  push?: Push;
  /** The notification of the app's own whose tap opens it. */
  notification?: Notification;
  colorScheme?: 'dark' | 'light';
  locale?: string;
  /** May change while the app is open: people travel. */
  timeZone?: string;
  position?: Position;
  /** Android's viewer for files opens in a task of its own. */
  isViewerApart?: boolean;
  permissions?: Partial<Record<PermissionName, boolean>>;
}
