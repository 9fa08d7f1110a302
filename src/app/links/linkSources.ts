import { getInitialLink, subscribeToLinks } from '@/platform/links';
import {
  getInitialNotification,
  getInitialNotificationResponse,
  subscribeToNotificationResponses,
  subscribeToPushTaps,
} from '@/platform/pushMessages';
import type { LinkSources } from './incomingLinks';

export const linkSources: LinkSources = {
  getInitialLink,
  subscribeToLinks,
  getInitialNotification,
  getInitialNotificationResponse,
  subscribeToPushTaps,
  subscribeToNotificationResponses,
};
