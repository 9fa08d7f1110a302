/** A push, or the content of a notification that the app itself has shown. */
export interface PushMessage {
  messageId?: string;
  data?: Record<string, unknown>;
  /** What there is to see of it; a push may also carry data only. */
  notification?: { title?: string; body?: string };
}

export interface NotificationResponse {
  /** The notification itself was tapped, not one of its buttons. */
  isDefaultAction: boolean;
  /** The delay with which it showed; absent for one that showed at once. */
  trigger?: { seconds?: number; repeats?: boolean };
  content: PushMessage;
}

/**
 * Taps on notifications, each of which is told once. A build without the push service's settings, and the browser, have
 * none.
 */
export interface PushMessages {
  /** The push whose tap started the app. */
  getPushThatLaunched(): Promise<PushMessage | null>;
  /** The notification of the app's own whose tap started it. */
  getResponseThatLaunched(): NotificationResponse | undefined;
  /** Each of these tells of taps while the app runs, and returns the function that ends it. */
  subscribeToPushTaps(listener: (push: PushMessage) => void): () => void;
  subscribeToNotificationResponses(listener: (response: NotificationResponse) => void): () => void;
}

/** The way of pushes to this device, which is closed where there are no taps either. */
export interface PushDelivery {
  /** Tells of pushes that arrive while the app is in front. */
  subscribeToPushes(listener: (push: PushMessage) => void): () => void;
  subscribeToPushTokens(listener: (token: PushToken) => void): () => void;
  /** Asks for the permission to notify where the system wants that; gives nothing when it is refused. */
  readPushToken(): Promise<PushToken | undefined>;
  /** Whether pushes show on this device. Asks nobody for the permission. */
  isReachedByPushes(): Promise<boolean>;
  /** Lets notifications show while the app is in front, too. Call it before the first one. */
  prepareNotifications(): Promise<void>;
  /** Shows none while the app is in front, and takes away those that came before. */
  holdBackNotifications(): Promise<void>;
  /** Shows a push again, one second from now, where the system has kept it back because the app is in front. */
  repeatPush(push: PushMessage): Promise<void>;
}

/** The address of this device for the server's pushes. */
export interface PushToken {
  deviceToken: string;
  /** The project of the push service that the token is good for. */
  firebaseProjectId: string;
}
