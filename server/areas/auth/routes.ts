import { EXCEPTION_CODE_NOT_VALID, EXCEPTION_EMAIL_NOT_VALID } from '@/data/api/exceptions';
import { assertAllowed } from '../../access';
import { findAccountByEmail, findOrCreateAccount, startSession } from '../../accounts';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data, Session } from '../../data/data';
import { isText, parseFields, type Validators } from '../../fields';
import { createSignInLink, normalizeEmail, sendMail } from '../../mails';
import { removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createToken, createVerificationCode, redeemToken, redeemVerificationCode } from '../../secrets';
import type { Account } from '../users/data';

/** Information about the app and the device, sent by the app. */
const deviceValidators: Validators<NonNullable<Session['device']>> = {
  appVersion: isText,
  device: isText,
  locale: isText,
  platform: isText,
  platformVersion: isText,
  version: isText,
};

/** Signing in without a password, by a code or link sent by email, and signing out. */
export const addRoutes: AddAreaRoutes = ({ open, post, put }) => {
  open.post('/auth/v1.0/code', ({ data, body }) => {
    const email = normalizeEmail(body.email);
    const code = createVerificationCode(data, { email });
    sendMail(data, {
      to: email,
      subject: `${code} is your code for ${data.network.title}`,
      text: 'Type the code in the app, or follow the link to log in. Both work only once, and the code expires in 10 minutes.',
      code,
      link: createSignInLink(data, email),
    });
  });

  open.post('/auth/v1.0/signin', ({ data, body, session, setSessionCookie }) => {
    const linkToken = body.hash ?? body.token;
    let email: string | undefined;
    if (linkToken) {
      email = redeemToken(data, 'signIn', linkToken);
      // Reject a link issued for another email address: it would sign the user in to another user's account.
      if (body.email !== undefined && normalizeEmail(body.email) !== email) email = undefined;
    } else {
      email = normalizeEmail(body.email);
      redeemVerificationCode(data, { email }, body.code);
    }
    if (!email)
      throw new RequestError(
        EXCEPTION_CODE_NOT_VALID,
        'The link was used already, is too old, or is for somebody else.',
      );

    const account = findOrCreateAccount(data, email);
    updateLocale(account, body);
    removeWhere(data.sessions, (each) => each === session);
    setSessionCookie(startSession(data, account.userRef, parseFields(body, deviceValidators)));
  });

  put('/auth/v1.0', ({ session, viewer, body }) => {
    session.device = { ...session.device, ...parseFields(body, deviceValidators) };
    updateLocale(viewer, body);
  });

  open.get('/auth/v1.0/signout', ({ data, isPageOrMediaRequest, session, setSessionCookie }) => {
    assertAllowed(!isPageOrMediaRequest);
    removeWhere(data.sessions, (each) => each === session);
    setSessionCookie(undefined);
  });

  post('/auth/v1.0/signout/other', ({ data, session }) => {
    removeWhere(data.sessions, (each) => each.userRef === session.userRef && each !== session);
  });

  post('/auth/v1.0/token', ({ data, viewer }) => ({ token: createToken(data, 'website', viewer.userRef) }));

  post('/auth/v1.0/ws/token', ({ data, session }) => ({ token: createToken(data, 'socket', session.id) }));

  post('/auth/v1.0/email/code', ({ data, viewer, body }) => {
    const email = normalizeEmail(body.email);
    assertEmailAvailable(data, email);
    const code = createVerificationCode(data, { email, userRef: viewer.userRef });
    sendMail(data, {
      to: email,
      subject: `${code} is your code to confirm your new email`,
      text: `Type the code in the app. From then on, use this email to log in to ${data.network.title}.`,
      code,
    });
  });

  post('/auth/v1.0/email/verify', ({ data, viewer, body }) => {
    const email = normalizeEmail(body.email);
    redeemVerificationCode(data, { email, userRef: viewer.userRef }, body.code);
    assertEmailAvailable(data, email);
    viewer.email = email;
    viewer.user.email = email;
    return { email };
  });
};

/** Emails are in the language of the device that the user has used last. */
const updateLocale = (account: Account, body: Call['body']) =>
  Object.assign(account, parseFields<Account>(body, { locale: isText }));

function assertEmailAvailable(data: Data, email: string) {
  if (findAccountByEmail(data, email)) throw new RequestError(EXCEPTION_EMAIL_NOT_VALID, 'The address is taken.');
}
