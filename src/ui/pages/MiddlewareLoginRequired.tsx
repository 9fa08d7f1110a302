import { Fragment, type ReactNode } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/** Shows its children to signed-in people only, the way in to all others. Another user starts with them afresh. */
export function MiddlewareLoginRequired({ children }: { children: ReactNode }) {
  const userRef = useSelectorUserRef();
  return userRef ? <Fragment key={userRef}>{children}</Fragment> : <PageBodyLoginRequired />;
}
