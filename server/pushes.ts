import type { PushPayload } from '@/data/records/pushPayload';
import type { Data } from './data/data';

const MAX_STORED_PUSHES = 100;

interface PushContent {
  title: string;
  body: string;
  /** Determines the page that opens when the user taps the notification. */
  payload: Partial<PushPayload>;
}

/** Stores a push notification for each of the user's devices instead of sending it. */
export function sendPush(data: Data, userRef: string, push: PushContent) {
  for (const session of data.sessions)
    if (session.userRef === userRef && session.deviceToken)
      data.pushes.unshift({ ...push, deviceToken: session.deviceToken });
  data.pushes.splice(MAX_STORED_PUSHES);
}
