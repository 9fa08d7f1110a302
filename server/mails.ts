import { EXCEPTION_EMAIL_NOT_VALID } from '@/data/api/exceptions';
import { isEmailFilledAndValid } from '@/data/helpers/validation';
import type { Data, Mail } from './data/data';
import { ownOrigin } from './ownOrigin';
import { readText } from './records';
import { Refusal } from './refusal';
import { createToken } from './secrets';

const MAILS_KEPT = 100;

/** The address in one spelling, however people type it. */
export function readEmail(typed: unknown) {
  const email = readText(typed).trim().toLowerCase();
  if (!isEmailFilledAndValid(email)) throw new Refusal(EXCEPTION_EMAIL_NOT_VALID, 'That is no e-mail address.');
  return email;
}

/** Nothing leaves the machine: the mail shows on the page that `npm start` names. */
export function sendMail(data: Data, mail: Omit<Mail, 'date'>) {
  data.mails.unshift({ ...mail, date: new Date().toISOString() });
  data.mails.splice(MAILS_KEPT);
}

/** Confirms a ticket, an order or a benefit application by email, if the administrators have turned that on. */
export function sendConfirmation(
  data: Data,
  userRef: string,
  { confirmationEmailEnabled, title }: { confirmationEmailEnabled?: boolean; title: string },
  text: string,
) {
  const to = data.accounts.find((account) => account.userRef === userRef)?.email;
  if (confirmationEmailEnabled && to) sendMail(data, { to, subject: title, text });
}

const signInAddress = `${ownOrigin}/suite/login?`;

export const isSignInLink = (link: string) => link.startsWith(signInAddress);

export const createSignInLink = (data: Data, email: string) =>
  signInAddress + new URLSearchParams({ email, hash: createToken(data, 'signIn', email) });
