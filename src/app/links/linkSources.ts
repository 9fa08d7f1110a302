import { getInitialLink, subscribeToLinks } from '@/platform/links';
import { getPushThatLaunched, subscribeToNotificationResponses, subscribeToPushTaps } from '@/platform/pushMessages';
import type { LinkSources } from './incomingLinks';

export const linkSources: LinkSources = {
  getInitialLink,
  subscribeToLinks,
  getPushThatLaunched,
  subscribeToPushTaps,
  subscribeToNotificationResponses,
};
