import { randomBytes, randomInt, randomUUID } from 'node:crypto';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS, EXCEPTION_CODE_NOT_VALID } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import type { Data, TokenPurpose } from './data/data';
import { removeWhere } from './records';
import { RequestError } from './requestError';

const CODE_LIFETIME = 10 * MINUTE;
const MAX_CODES = 5;
const MAX_TRIES = 5;
const tokenLifetimes: Record<TokenPurpose, number> = {
  signIn: 60 * MINUTE,
  website: MINUTE,
  socket: MINUTE,
  service: 5 * MINUTE,
};

/** Consists of letters and digits, because some of the app's links drop other characters. */
export const createSecret = () => randomBytes(32).toString('hex');

let idCount = 0;

/** Ids are ascending, so that histories can sort records with the same timestamp. */
export const createId = () => `${(++idCount).toString(16).padStart(8, '0')}${randomUUID().slice(8)}`;

/** The email address that a code verifies: to sign in, or, with a `userRef`, as the new address of a signed-in user. */
interface CodeRecipient {
  email: string;
  userRef?: string;
}

export function createVerificationCode(data: Data, holder: CodeRecipient): string {
  if (findCodes(data, holder).length >= MAX_CODES) throw createTooManyTriesError();
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  data.codes.push({ ...holder, code, failures: 0, endDate: Date.now() + CODE_LIFETIME });
  return code;
}

/** Only the latest code is valid. It works once, and expires after a few failed attempts. */
export function redeemVerificationCode(data: Data, holder: CodeRecipient, typed: unknown) {
  const codes = findCodes(data, holder);
  const latest = codes.at(-1);
  if (latest && latest.failures >= MAX_TRIES) throw createTooManyTriesError();
  if (!latest || latest.code !== typed) {
    if (latest) latest.failures += 1;
    throw new RequestError(EXCEPTION_CODE_NOT_VALID, 'The code is wrong or too old.');
  }
  removeWhere(data.codes, (code) => codes.includes(code));
}

function findCodes(data: Data, { email, userRef }: CodeRecipient) {
  removeWhere(data.codes, ({ endDate }) => endDate <= Date.now());
  return data.codes.filter((code) => code.email === email && code.userRef === userRef);
}

const createTooManyTriesError = () =>
  new RequestError(EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS, 'Too many tries. Wait ten minutes.', 429);

/**
 * Creates a single-use token. `subject` says what it stands for, such as a user id, a session id or an email address.
 */
export function createToken(data: Data, purpose: TokenPurpose, subject: string): string {
  const token = createSecret();
  data.tokens.push({ token, purpose, subject, endDate: Date.now() + tokenLifetimes[purpose] });
  return token;
}

export function redeemToken(data: Data, purpose: TokenPurpose, token: unknown): string | undefined {
  removeWhere(data.tokens, ({ endDate }) => endDate <= Date.now());
  const found = data.tokens.find((each) => each.purpose === purpose && each.token === token);
  removeWhere(data.tokens, (each) => each === found);
  return found?.subject;
}
