import type { PushPayload } from '@/data/records/pushPayload';
import type { Asking } from './access';
import type { Data } from './data/data';
import { sendMail } from './mails';
import { ownOrigin } from './ownOrigin';
import { sendPush } from './pushes';

interface News {
  title: string;
  text: string;
  /** The page that it is about, below those of the locations. What is gone has none. */
  page?: string;
  /** What the push says of that page, where it has a type of its own. */
  payload?: Partial<PushPayload>;
}

/**
 * Tells somebody what they have to know: on their phone, and by mail, as many use the browser or want no pushes. Nobody
 * hears of what they have done themselves.
 */
export function tell({ data, viewer }: Asking, userRef: string, { page, payload, text, title }: News) {
  if (userRef === viewer?.userRef) return;
  const route = page && `/suite/organizations/${page}`;
  sendPush(data, userRef, { title, body: text, payload: payload ?? (route ? { type: 'DEEP_LINK_PUSH', route } : {}) });
  const email = data.accounts.find((account) => account.userRef === userRef)?.email;
  if (email) sendMail(data, { to: email, subject: title, text, link: route && ownOrigin + route });
}

/** A moment by the clocks of its location. */
export const writeDate = ({ organizations }: Data, organizationRef: string, date: string) =>
  new Date(date).toLocaleString('en', {
    dateStyle: 'full',
    timeStyle: 'short',
    timeZone: organizations.find(({ id }) => id === organizationRef)?.timezoneId,
  });
