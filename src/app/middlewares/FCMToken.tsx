import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { fetchSessionDeviceTokenSave } from '@/data/calls/fetchSessionDeviceTokenSave';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { readPushToken, subscribeToPushTokens } from '@/platform/pushMessages';
import type { PushToken } from '@/platform/pushMessages/types';

/** Registers the device for push notifications while a user is signed in. */
export function FCMToken() {
  const { locale } = useIntl();
  const [token, setToken] = useState<PushToken>();
  useLatestAnswer(fetchSessionDeviceTokenSave, token && { ...token, locale });

  useEffect(() => {
    let isSignedIn = true;
    const take = (latest: PushToken | undefined) => {
      if (isSignedIn) setToken((current) => latest ?? current);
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
