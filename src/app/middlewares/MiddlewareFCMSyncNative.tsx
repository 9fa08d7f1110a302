import { useEffect, useEffectEvent } from 'react';
import { fetchBadgesGet } from '@/data/calls/badges';
import { getPayloadAction } from '@/data/records/getPayloadAction';
import type { PushType } from '@/data/records/pushPayload';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { enableForegroundNotifications, showPushAsNotification, subscribeToPushes } from '@/platform/pushMessages';
import type { PushMessage } from '@/platform/pushMessages/types';
import { FCMToken } from './FCMToken';

/** Pushes that change a badge in the app. */
const typesWithBadge: PushType[] = [
  'MEMBERSHIP_REQUEST_PUSH',
  'NOTIFICATION_PUSH',
  'STREAM_POST_PUSH',
  'TICKET_PUSH',
  'VISIT_REQUEST_PUSH',
];

/** Handles pushes in the foreground: refetches badges, and shows the notification that the system suppresses. */
export function MiddlewareFCMSyncNative() {
  const dispatch = useAppDispatch();
  const networkId = useSelectorNetworkId();
  const userRef = useSelectorUserRef();
  const hasConsents = useAppSelector((state) => state.settingsReducers.onboardingSuccess);

  const handlePush = useEffectEvent((push: PushMessage) => {
    const type = getPayloadAction(push.data)?.type;
    // Keep the current badges if the request fails.
    if (type && typesWithBadge.includes(type))
      dispatch(fetchBadgesGet({ networkRef: networkId })).catch(() => undefined);
    if (push.notification) showPushAsNotification(push).catch(() => undefined);
  });
  useEffect(() => {
    enableForegroundNotifications().catch(() => undefined);
    return subscribeToPushes((push) => handlePush(push));
  }, []);

  return userRef && hasConsents ? <FCMToken key={userRef} /> : null;
}
