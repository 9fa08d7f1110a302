import { useEffect } from 'react';
import { fetchSettingsGet } from '@/data/calls/fetchSettingsGet';
import { useViewer } from '@/data/hooks/organizationContext';
import { useAppDispatch } from '@/data/store/hooks';
import { PageBodyErrorNoPermission } from './PageBodyErrorNoPermission';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

/** Shown to users without access to a page. Guests get a login button, and so do users whose session has expired. */
export function PageBodyNoAccess() {
  const { userRef } = useViewer();
  const dispatch = useAppDispatch();

  useEffect(() => {
    // The server treats a user with an expired session as a guest. Refetch the settings, so that the app signs the user
    // out, too.
    if (userRef) dispatch(fetchSettingsGet()).catch(() => undefined);
  }, [userRef]);

  return userRef ? <PageBodyErrorNoPermission /> : <PageBodyLoginRequired />;
}
