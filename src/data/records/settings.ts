import type { User } from './user';

/** The signed-in user's own record; without `userRef` nobody is signed in. */
export interface Settings {
  userRef?: string;
  email?: string;
  user?: User;
  locale?: string;
  privacyConsentDate?: string;
  termsConsentDate?: string;
  hasProductSettingsEditPermission?: boolean;
  notifications?: Record<string, unknown>;
}
