import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { fetchSessionDeviceTokenSave } from '@/data/calls/fetchSessionDeviceTokenSave';
import { readPushToken, subscribeToPushTokens } from '@/platform/pushMessages';
import type { PushToken } from '@/platform/pushMessages/types';

/** Tells the server how pushes reach this device, for as long as one person is signed in. */
export function FCMToken() {
  const { locale } = useIntl();

  useEffect(() => {
    let isSignedIn = true;
    // The next start, or the next token, tries again.
    const save = (token: PushToken | undefined) => {
      if (token && isSignedIn) fetchSessionDeviceTokenSave({ ...token, locale }).catch(() => undefined);
    };
    readPushToken().then(save, () => undefined);
    const stopListening = subscribeToPushTokens(save);
    return () => {
      isSignedIn = false;
      stopListening();
    };
  }, []);

  return null;
}
