import { appLinkPrefix } from '@/platform/links';
import type { Links } from '@/platform/links/types';
import type { NotificationResponse, NotificationTaps, PushMessage } from '@/platform/pushMessages/types';
import { getPathInApp } from '@/ui/navigation/openURL';
import { getUrlFromNotification } from './notificationLinks';

/** Everything outside of the app that can open a page. */
export type DeepLinkSources = Pick<Links, 'getInitialLink' | 'subscribeToLinks'> & NotificationTaps;

/** Converts a deep link to a path inside the app. */
export function getHrefOfDeepLink(address: string | null): string | undefined {
  if (!address?.startsWith(appLinkPrefix)) return getPathInApp(address ?? '');
  return `/${address.slice(appLinkPrefix.length).replace(/^\/+/, '')}`;
}

/** Returns the page to open at launch. If a push was tapped, it wins over the initial link, even if it has no page. */
export async function getInitialHref(sources: DeepLinkSources): Promise<string | undefined> {
  const response = sources.getInitialLocalNotification();
  const push = (await sources.getInitialNotification()) ?? (response && getPushOfLocalNotification(response));
  return push ? getUrlFromNotification(push) : getHrefOfDeepLink(await sources.getInitialLink());
}

/** Subscribes to deep links and tapped notifications. Returns the unsubscribe function. */
export function subscribeToHrefs(sources: DeepLinkSources, listener: (href: string) => void): () => void {
  const open = (href: string | undefined) => href && listener(href);
  const subscriptions = [
    sources.subscribeToPushTaps((push) => open(getUrlFromNotification(push))),
    sources.subscribeToLocalNotificationTaps((response) =>
      open(getUrlFromNotification(getPushOfLocalNotification(response))),
    ),
    sources.subscribeToLinks((address) => open(getHrefOfDeepLink(address))),
  ];
  return () => {
    for (const end of subscriptions) end();
  };
}

/** Returns the push that the app has shown as a local notification, because it arrived in the foreground. */
function getPushOfLocalNotification({
  isDefaultAction,
  trigger,
  content,
}: NotificationResponse): PushMessage | undefined {
  const isRepeated = isDefaultAction && (!trigger || (trigger.seconds === 1 && trigger.repeats === false));
  return isRepeated ? content : undefined;
}
