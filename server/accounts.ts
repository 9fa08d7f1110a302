import type { User } from '@/data/records/user';
import { VISIBILITY_TYPE_ADMINS } from '@/data/records/visibility';
import type { Account } from './areas/users/data';
import type { Data, Session } from './data/data';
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
  const user: User = {
    id,
    email,
    createDate: new Date().toISOString(),
    ...names,
    // Until the user changes this, only administrators see their contact details.
    emailVisibilityType: VISIBILITY_TYPE_ADMINS,
    phoneNumberVisibilityType: VISIBILITY_TYPE_ADMINS,
  };
  const account = { userRef: id, email, user };
  data.accounts.push(account);
  return account;
}

/** Signs a user in. Returns the session id. */
export function startSession(data: Data, userRef: string, device?: Session['device']): string {
  const id = createSecret();
  data.sessions.push({ id, userRef, device });
  return id;
}
