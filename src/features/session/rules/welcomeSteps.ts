import type { Settings } from '@/data/records/settings';
import { formatName } from '@/data/texts/names';

/** Steps of the onboarding, in order. */
export const STEP_1_WELCOME = 'STEP_1_WELCOME';
export const STEP_2_PRIVACY = 'STEP_2_PRIVACY';
export const STEP_3_PROFILE = 'STEP_3_PROFILE';
export const STEP_4_TERMS = 'STEP_4_TERMS';
export const STEP_5_DONE = 'STEP_5_DONE';

export type WelcomeStep =
  typeof STEP_1_WELCOME | typeof STEP_2_PRIVACY | typeof STEP_3_PROFILE | typeof STEP_4_TERMS | typeof STEP_5_DONE;

/** Returns the first onboarding step that the user hasn't completed yet, or undefined if there is none. */
export function getWelcomeScreenStep({ privacyConsentDate, termsConsentDate, user }: Settings) {
  if (!privacyConsentDate) return STEP_1_WELCOME;
  if (!formatName(user?.name, user?.surname)) return STEP_3_PROFILE;
  if (!termsConsentDate) return STEP_4_TERMS;
  return undefined;
}
