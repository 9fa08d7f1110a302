import { useSelectorMembershipIsAdminInNetwork } from '@/data/selectors/memberships';
import { useSelectorUser, useSelectorUserIsProductAdmin } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';
import { IntercomIdentified } from './IntercomIdentified';

/** Enables the support chat for administrators only; other users are not identified. */
export function MiddlewareIntercom() {
  const user = useSelectorUser();
  const hasConsents = useAppSelector((state) => state.settingsReducers.onboardingSuccess);
  const isAdmin = useSelectorMembershipIsAdminInNetwork();
  const isProductAdmin = useSelectorUserIsProductAdmin();

  return user && hasConsents && (isAdmin || isProductAdmin) ? <IntercomIdentified user={user} /> : null;
}
