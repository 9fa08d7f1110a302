import { useViewer } from '@/data/hooks/place';
import { PageBodyErrorNoPermission } from './PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/** For viewers who may not see a page: signing in may help those who have not yet. */
export function PageBodyRefused() {
  const { userRef } = useViewer();
  return userRef ? <PageBodyErrorNoPermission /> : <PageBodyLoginRequired />;
}
