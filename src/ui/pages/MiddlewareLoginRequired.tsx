import { Fragment, type ReactNode } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/**
 * Renders its children for signed-in users, and a login button for guests. Remounts the children when another user
 * signs in.
 */
export function MiddlewareLoginRequired({ children }: { children: ReactNode }) {
  const userRef = useSelectorUserRef();
  return userRef ? <Fragment key={userRef}>{children}</Fragment> : <PageBodyLoginRequired />;
}
