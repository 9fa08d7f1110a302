import { getInitialLink, subscribeToLinks } from '@/platform/links';
import {
  getPushThatLaunched,
  getResponseThatLaunched,
  subscribeToNotificationResponses,
  subscribeToPushTaps,
} from '@/platform/pushMessages';
import type { LinkSources } from './incomingLinks';

export const linkSources: LinkSources = {
  getInitialLink,
  subscribeToLinks,
  getPushThatLaunched,
  getResponseThatLaunched,
  subscribeToPushTaps,
  subscribeToNotificationResponses,
};
