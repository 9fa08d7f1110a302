import type { ReactNode } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/** Shows its children to signed-in people only, the way in to all others. */
export function MiddlewareLoginRequired({ children }: { children: ReactNode }) {
  return useSelectorUserRef() ? children : <PageBodyLoginRequired />;
}
