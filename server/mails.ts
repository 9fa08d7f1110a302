import { EXCEPTION_EMAIL_NOT_VALID } from '@/data/api/exceptions';
import { isEmailFilledAndValid } from '@/data/forms/validation';
import type { Data, Mail } from './data/data';
import { originPlaceholder } from './originPlaceholder';
import { parseString } from './records';
import { RequestError } from './requestError';
import { createToken } from './secrets';

const MAX_STORED_MAILS = 100;

/** Returns the address in lower case and without surrounding spaces. */
export function normalizeEmail(typed: unknown) {
  const email = parseString(typed).trim().toLowerCase();
  if (!isEmailFilledAndValid(email)) throw new RequestError(EXCEPTION_EMAIL_NOT_VALID, 'That is no e-mail address.');
  return email;
}

/** Stores the email instead of sending it. The welcome page shows it. */
export function sendMail(data: Data, mail: Omit<Mail, 'date'>) {
  data.mails.unshift({ ...mail, date: new Date().toISOString() });
  data.mails.splice(MAX_STORED_MAILS);
}

/** Confirms a ticket, an order or a benefit application by email, if the administrators have turned that on. */
export function sendConfirmationEmail(
  data: Data,
  userRef: string,
  { confirmationEmailEnabled, title }: { confirmationEmailEnabled?: boolean; title: string },
  text: string,
) {
  const to = data.accounts.find((account) => account.userRef === userRef)?.email;
  if (confirmationEmailEnabled && to) sendMail(data, { to, subject: title, text });
}

const signInUrl = `${originPlaceholder}/suite/login?`;

export const isSignInLink = (link: string) => link.startsWith(signInUrl);

export const createSignInLink = (data: Data, email: string) =>
  signInUrl + new URLSearchParams({ email, hash: createToken(data, 'signIn', email) });
