import { useEffect, useEffectEvent } from 'react';
import { getPayloadAction } from '@/data/helpers/getPayloadAction';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { prepareNotifications, repeatPush, subscribeToPushes } from '@/platform/pushMessages';
import type { PushMessage } from '@/platform/pushMessages/types';
import { dispatchActionsForBadges } from './dispatchActionsForBadges';
import { FCMToken } from './FCMToken';

/** Takes the pushes that arrive while the app is in front, and shows them as the system would otherwise. */
export function MiddlewareFCMSyncNative() {
  const dispatch = useAppDispatch();
  const networkId = useSelectorNetworkId();
  const userRef = useSelectorUserRef();
  const hasConsents = useAppSelector((state) => state.settingsReducers.onboardingSuccess);

  const takePush = useEffectEvent((push: PushMessage) => {
    dispatchActionsForBadges({ action: getPayloadAction(push.data), dispatch, networkId });
    if (push.notification) repeatPush(push).catch(() => undefined);
  });
  useEffect(() => {
    prepareNotifications().catch(() => undefined);
    return subscribeToPushes((push) => takePush(push));
  }, []);

  return userRef && hasConsents ? <FCMToken key={userRef} /> : null;
}
