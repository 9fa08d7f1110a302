import { linkRoot } from '@/platform/links';
import type { Links } from '@/platform/links/types';
import type { NotificationResponse, PushMessage, PushMessages } from '@/platform/pushMessages/types';
import { getPathInApp } from '@/ui/navigation/openURL';
import { getUrlFromNotification } from './notificationLinks';

/** Everything outside the app that can open one of its pages. */
export type LinkSources = Pick<Links, 'getInitialLink' | 'subscribeToLinks'> & PushMessages;

/** The path of an address that the system hands to this app, as links inside the app write it. */
export function getHref(address: string | null): string | undefined {
  if (!address?.startsWith(linkRoot)) return getPathInApp(address ?? '');
  return `/${address.slice(linkRoot.length).replace(/^\/+/, '')}`;
}

/** A tapped push decides alone where the app starts, even when it names no page. */
export async function getLaunchHref(sources: LinkSources): Promise<string | undefined> {
  const response = sources.getResponseThatLaunched();
  const push = (await sources.getPushThatLaunched()) ?? (response && getRepeatedPush(response));
  return push ? getUrlFromNotification(push) : getHref(await sources.getInitialLink());
}

/** Tells of the links that come in while the app runs; returns the function that ends it. */
export function subscribeToHrefs(sources: LinkSources, listener: (href: string) => void): () => void {
  const open = (href: string | undefined) => href && listener(href);
  const subscriptions = [
    sources.subscribeToPushTaps((push) => open(getUrlFromNotification(push))),
    sources.subscribeToNotificationResponses((response) => open(getUrlFromNotification(getRepeatedPush(response)))),
    sources.subscribeToLinks((address) => open(getHref(address))),
  ];
  return () => {
    for (const end of subscriptions) end();
  };
}

/** A push that came while the app was in front is shown again as a local notification, one second later. */
function getRepeatedPush({ isDefaultAction, trigger, content }: NotificationResponse): PushMessage | undefined {
  const isRepeated = isDefaultAction && (!trigger || (trigger.seconds === 1 && trigger.repeats === false));
  return isRepeated ? content : undefined;
}
