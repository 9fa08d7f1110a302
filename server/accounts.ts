import type { Account } from './areas/users/data';
import type { Data, Session } from './data/data';
import { leaveLocation } from './leaving';
import { dropRequests } from './membershipRequests';
import { removeWhere } from './records';
import { createId, createSecret } from './secrets';

export const findAccountByEmail = (data: Data, email: string) =>
  data.accounts.find((account) => account.email === email);

export function findOrCreateAccount(
  data: Data,
  email: string,
  names: { name?: string; surname?: string } = {},
): Account {
  const known = findAccountByEmail(data, email);
  if (known) return known;
  const id = createId();
  const account = { userRef: id, email, user: { id, email, createDate: new Date().toISOString(), ...names } };
  data.accounts.push(account);
  return account;
}

/** Signs somebody in, and tells the session's id. */
export function startSession(data: Data, userRef: string, device?: Session['device']): string {
  const id = createSecret();
  data.sessions.push({ id, userRef, device });
  return id;
}

/** What others have from or with the person stays, without saying who it was. */
export function deleteAccount(data: Data, account: Account) {
  const { userRef } = account;
  const deleteDate = new Date().toISOString();
  data.accounts.splice(data.accounts.indexOf(account), 1, {
    userRef,
    email: '',
    user: { id: userRef, createDate: account.user.createDate, deleteDate },
  });
  for (const membership of data.memberships)
    if (membership.userRef === userRef && membership.type === 'member') leaveLocation(data, membership);
  dropRequests(data, (request) => request.userRef === userRef);
  removeWhere(data.badges, (badge) => badge.userRef === userRef);
  removeWhere(data.sessions, (session) => session.userRef === userRef);
  removeWhere(data.blocks, (block) => block.userRef === userRef || block.blockedRef === userRef);
}
