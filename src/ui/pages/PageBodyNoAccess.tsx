import { useEffect } from 'react';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useViewer } from '@/data/hooks/organizationContext';
import { useAppDispatch } from '@/data/store/hooks';
import { PageBodyErrorNoPermission } from './PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/** For viewers who may not see a page: signing in may help those who have not yet, and those whose session has ended. */
export function PageBodyNoAccess() {
  const { userRef } = useViewer();
  const dispatch = useAppDispatch();

  useEffect(() => {
    // To the server, somebody whose session has ended is a guest. This signs them out here, too.
    if (userRef) dispatch(fetchSettingsGet()).catch(() => undefined);
  }, [userRef]);

  return userRef ? <PageBodyErrorNoPermission /> : <PageBodyLoginRequired />;
}
