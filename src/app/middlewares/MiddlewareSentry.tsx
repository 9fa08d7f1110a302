import { useEffect } from 'react';
import { useSelectorUserEmail, useSelectorUserRef } from '@/data/selectors/user';
import { setCrashReportUser } from '@/platform/crashReports';

/** Sets the user for crash reports. */
export function MiddlewareSentry() {
  const id = useSelectorUserRef();
  const email = useSelectorUserEmail();

  useEffect(() => {
    setCrashReportUser(id ? { id, email } : null);
  }, [id, email]);

  return null;
}
