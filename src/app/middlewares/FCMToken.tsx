import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { fetchSessionDeviceTokenSave } from '@/data/calls/fetchSessionDeviceTokenSave';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { requestPushToken, subscribeToPushTokens } from '@/platform/pushMessages';
import type { PushToken } from '@/platform/pushMessages/types';

/** Registers the device for push notifications while a user is signed in. */
export function FCMToken() {
  const { locale } = useIntl();
  const [token, setToken] = useState<PushToken>();
  useLatestResponse(fetchSessionDeviceTokenSave, token && { ...token, locale });

  useEffect(() => {
    let isSignedIn = true;
    const take = (latest: PushToken | undefined) => {
      if (isSignedIn) setToken((current) => latest ?? current);
    };
    requestPushToken().then(take, () => undefined);
    const stopListening = subscribeToPushTokens(take);
    return () => {
      isSignedIn = false;
      stopListening();
    };
  }, []);

  return null;
}
