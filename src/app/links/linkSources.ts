import { getInitialLink, subscribeToLinks } from '@/platform/links';
import type { LinkSources } from './incomingLinks';

export const linkSources: LinkSources = {
  getInitialLink,
  subscribeToLinks,
  getPushThatLaunched: async () => null,
  subscribeToPushTaps: () => () => undefined,
  subscribeToNotificationResponses: () => () => undefined,
};
