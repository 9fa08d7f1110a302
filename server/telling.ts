import type { PushPayload } from '@/data/records/pushPayload';
import type { Data } from './data/data';
import { sendMail } from './mails';
import { ownOrigin } from './ownOrigin';
import { sendPush } from './pushes';

interface News {
  title: string;
  text: string;
  /** Names the page that a tap on the push opens. */
  payload: Partial<PushPayload>;
  /** The same page for whoever reads the mail. */
  page: string;
}

/** Tells somebody what they have to know: on their phone, and by mail, as many use the browser or want no pushes. */
export function tell(data: Data, userRef: string, { page, payload, text, title }: News) {
  sendPush(data, userRef, { title, body: text, payload });
  const email = data.accounts.find((account) => account.userRef === userRef)?.email;
  if (email) sendMail(data, { to: email, subject: title, text, link: `${ownOrigin}/suite/organizations/${page}` });
}
