import type { NotificationType } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';

type StoredNotification = {
  id: string;
  type: NotificationType;
  createDate: string;
  organizationRef: string;
  /** The user who triggered the notification. */
  userRef?: string;
  recipients: string[];
  /** Records that the notification is about, by field name. */
  details: Record<string, { id?: unknown; companyRef?: unknown; userRef?: unknown }>;
};

interface NotificationsData {
  /** Newest first. */
  notifications: StoredNotification[];
  /** By user id. Missing until the user changes a setting. */
  notificationSettings: Map<string, NotificationSettings>;
}
declare module '../../data/data' {
  interface Data extends NotificationsData {}
}

export const createData = (): NotificationsData => ({ notifications: [], notificationSettings: new Map() });
