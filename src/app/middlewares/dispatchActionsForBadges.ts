import { isPushType } from '@/app/links/notificationLinks';
import { fetchBadgesGet } from '@/data/calls/badges';
import type { PushPayload } from '@/data/records/pushPayload';
import type { AppDispatch } from '@/data/store/createStore';

/** The pushes about something that has a mark in the app. */
const typesWithBadge = [
  'MEMBERSHIP_REQUEST_PUSH',
  'NOTIFICATION_PUSH',
  'STREAM_POST_PUSH',
  'TICKET_PUSH',
  'VISIT_REQUEST_PUSH',
];

interface PushArrival {
  action: PushPayload | undefined;
  dispatch: AppDispatch;
  networkId: string;
}

/** Lets the store know of a push. What is no push must not pass for an action of the app's own. */
export async function dispatchActionsForBadges({ action, dispatch, networkId }: PushArrival): Promise<void> {
  if (!action || !isPushType(action.type)) return;
  dispatch({ ...action });
  // The marks stay as they are when this fails.
  if (typesWithBadge.includes(action.type))
    await dispatch(fetchBadgesGet({ networkRef: networkId })).catch(() => undefined);
}
