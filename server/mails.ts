import type { Data, Mail } from './data/data';
import { ownOrigin } from './ownOrigin';
import { createToken } from './secrets';

const MAILS_KEPT = 100;

export const normalizeEmail = (typed: unknown) => (typeof typed === 'string' ? typed.trim().toLowerCase() : '');
export const isEmail = (email: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);

/** Nothing leaves the machine: the mail waits in the outbox. */
export function sendMail(data: Data, mail: Omit<Mail, 'date'>) {
  const dated = { ...mail, date: new Date().toISOString() };
  data.mails.unshift(dated);
  data.mails.splice(MAILS_KEPT);
  data.onMail?.(dated);
}

export function createSignInLink(data: Data, email: string) {
  const query = new URLSearchParams({ email, hash: createToken(data, 'signIn', email) });
  return `${ownOrigin}/suite/login?${query}`;
}
