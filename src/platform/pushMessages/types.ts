/** A push notification, or the content of a local one. */
export interface PushMessage {
  messageId?: string;
  data?: Record<string, unknown>;
  /** The visible part. Undefined for data-only pushes. */
  notification?: { title?: string; body?: string };
}

export interface NotificationResponse {
  /** Whether the notification itself was tapped, not one of its buttons. */
  isDefaultAction: boolean;
  /** The delay of a scheduled notification; undefined if it was shown at once. */
  trigger?: { seconds?: number; repeats?: boolean };
  content: PushMessage;
}

/** Taps on notifications. Each tap is reported once; there are none in browsers and in builds without Firebase. */
export interface NotificationTaps {
  /** Returns the push notification whose tap launched the app. */
  getInitialNotification(): Promise<PushMessage | null>;
  /** Returns the local notification whose tap launched the app. */
  getInitialLocalNotification(): NotificationResponse | undefined;
  /** Subscribe to taps while the app runs. Both return the unsubscribe function. */
  subscribeToPushTaps(listener: (push: PushMessage) => void): () => void;
  subscribeToLocalNotificationTaps(listener: (response: NotificationResponse) => void): () => void;
}

/** Receiving push notifications. Does nothing in browsers and in builds without Firebase. */
export interface PushDelivery {
  /** Subscribes to pushes that arrive while the app is in the foreground. Returns the unsubscribe function. */
  subscribeToPushes(listener: (push: PushMessage) => void): () => void;
  subscribeToPushTokens(listener: (token: PushToken) => void): () => void;
  /**
   * Returns the push token. Asks for the notification permission where the system requires it; returns undefined if it
   * is denied.
   */
  requestPushToken(): Promise<PushToken | undefined>;
  /** Whether this device can receive pushes. Never asks for permission. */
  canReceivePushes(): Promise<boolean>;
  /** Enables notifications while the app is in the foreground. Call it before the first one. */
  enableForegroundNotifications(): Promise<void>;
  /** Disables notifications while the app is in the foreground, and dismisses earlier ones. */
  hideNotifications(): Promise<void>;
  /**
   * Shows a received push as a local notification after a second, because Android doesn't show pushes while the app is
   * in the foreground.
   */
  showPushAsNotification(push: PushMessage): Promise<void>;
}

/** Identifies this device when the server sends pushes. */
export interface PushToken {
  deviceToken: string;
  /** The Firebase project that issued the token. */
  firebaseProjectId: string;
}
