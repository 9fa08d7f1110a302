import { useEffect } from 'react';
import { useSelectorUserEmail, useSelectorUserRef } from '@/data/selectors/user';
import { setReportUser } from '@/platform/crashReports';

/** Says in crash reports whose app it was. */
export function MiddlewareSentry() {
  const id = useSelectorUserRef();
  const email = useSelectorUserEmail();

  useEffect(() => {
    setReportUser(id ? { id, email } : null);
  }, [id, email]);

  return null;
}
