import type { User } from './user';

/** Account settings of the signed-in user. Guests have no `userRef`. */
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
