import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { fetchSessionDeviceTokenSave } from '@/data/calls/fetchSessionDeviceTokenSave';
import { readPushToken, subscribeToPushTokens } from '@/platform/pushMessages';
import type { PushToken } from '@/platform/pushMessages/types';

/** Tells the server how pushes reach this device, for as long as one person is signed in. */
export function FCMToken() {
  const { locale } = useIntl();
  // The next start, or the next token, tries again.
  const save = useEffectEvent((token: PushToken) => {
    fetchSessionDeviceTokenSave({ ...token, locale }).catch(() => undefined);
  });

  useEffect(() => {
    let isSignedIn = true;
    const take = (token: PushToken | undefined) => {
      if (token && isSignedIn) save(token);
    };
    readPushToken().then(take, () => undefined);
    const stopListening = subscribeToPushTokens(take);
    return () => {
      isSignedIn = false;
      stopListening();
    };
  }, []);

  return null;
}
