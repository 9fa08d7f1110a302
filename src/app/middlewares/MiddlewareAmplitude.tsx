import { useEffect } from 'react';
import { useSelectorUserEmail, useSelectorUserRef } from '@/data/selectors/user';
import { setAnalyticsUserEmail, setAnalyticsUserId } from '@/platform/productAnalytics';

/** Sets the user for product analytics. */
export function MiddlewareAmplitude() {
  const userRef = useSelectorUserRef();
  const email = useSelectorUserEmail();

  useEffect(() => {
    setAnalyticsUserId(userRef);
  }, [userRef]);

  useEffect(() => {
    if (email) setAnalyticsUserEmail(email);
  }, [email]);

  return null;
}
