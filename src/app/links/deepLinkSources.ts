import { getInitialLink, subscribeToLinks } from '@/platform/links';
import {
  getInitialLocalNotification,
  getInitialNotification,
  subscribeToLocalNotificationTaps,
  subscribeToPushTaps,
} from '@/platform/pushMessages';
import type { DeepLinkSources } from './incomingLinks';

export const deepLinkSources: DeepLinkSources = {
  getInitialLink,
  subscribeToLinks,
  getInitialNotification,
  getInitialLocalNotification,
  subscribeToPushTaps,
  subscribeToLocalNotificationTaps,
};
