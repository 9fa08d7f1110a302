export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number };
  timestamp: number;
}

/** A push notification as the server sends it. */
export interface Push {
  messageId?: string;
  data?: Record<string, string>;
  notification?: { title?: string; body?: string };
}

/** A notification that the app has scheduled itself. */
export interface Notification {
  content: { data?: object; dataString?: string };
  /** Trigger of the notification. Push notifications have another type of trigger. */
  trigger: object;
}

export type PermissionName = 'calendar' | 'notifications' | 'photos' | 'position';

/** The device's settings, and what opened the app. */
export interface Device {
  /** Deep link that opens the app. */
  link?: string;
  /** Push notification whose tap opens the app. */
  push?: Push;
  /** Local notification whose tap opens the app. */
  notification?: Notification;
  colorScheme?: 'dark' | 'light';
  locale?: string;
  /** Can change while the app runs, as when travelling. */
  timeZone?: string;
  position?: Position;
  /** Whether Android's file viewer opens in a separate task. */
  isViewerApart?: boolean;
  permissions?: Partial<Record<PermissionName, boolean>>;
}
