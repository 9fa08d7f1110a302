/** A push, or the content of a notification that the app itself has shown. */
export interface PushMessage {
  data?: Record<string, unknown>;
}

export interface NotificationResponse {
  /** The notification itself was tapped, not one of its buttons. */
  isDefaultAction: boolean;
  /** The delay with which it showed; absent for one that showed at once. */
  trigger?: { seconds?: number; repeats?: boolean };
  content: PushMessage;
}

/** Taps on notifications. A build without the push service's settings, and the browser, have none. */
export interface PushMessages {
  /** The push whose tap started the app. */
  getPushThatLaunched(): Promise<PushMessage | null>;
  /** Each of these tells of taps while the app runs, and returns the function that ends it. */
  subscribeToPushTaps(listener: (push: PushMessage) => void): () => void;
  subscribeToNotificationResponses(listener: (response: NotificationResponse) => void): () => void;
}
