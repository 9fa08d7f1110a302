import type { PushPayload } from '@/data/records/pushPayload';
import type { Data } from './data/data';

const MAX_STORED_PUSHES = 100;

interface PushContent {
  title: string;
  body: string;
  /** Names the page that a tap opens. */
  payload: Partial<PushPayload>;
}

/** Nothing leaves the machine: the pushes to a person's phones are only noted. */
export function sendPush(data: Data, userRef: string, push: PushContent) {
  for (const session of data.sessions)
    if (session.userRef === userRef && session.deviceToken)
      data.pushes.unshift({ ...push, deviceToken: session.deviceToken });
  data.pushes.splice(MAX_STORED_PUSHES);
}
