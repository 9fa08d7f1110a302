import { useEffect } from 'react';
import { useSelectorUserEmail, useSelectorUserRef } from '@/data/selectors/user';
import { setUserEmail, setUserId } from '@/platform/productAnalytics';

/** Sets the user for product analytics. */
export function MiddlewareAmplitude() {
  const userRef = useSelectorUserRef();
  const email = useSelectorUserEmail();

  useEffect(() => {
    setUserId(userRef);
  }, [userRef]);

  useEffect(() => {
    if (email) setUserEmail(email);
  }, [email]);

  return null;
}
