import { getInitialLink, subscribeToLinks } from '@/platform/links';
import {
  getInitialLocalNotification,
  getInitialNotification,
  subscribeToLocalNotificationTaps,
  subscribeToPushTaps,
} from '@/platform/pushMessages';
import type { LinkSources } from './incomingLinks';

export const linkSources: LinkSources = {
  getInitialLink,
  subscribeToLinks,
  getInitialNotification,
  getInitialLocalNotification,
  subscribeToPushTaps,
  subscribeToLocalNotificationTaps,
};
