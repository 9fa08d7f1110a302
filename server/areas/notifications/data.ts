import type { NotificationType } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';

type StoredNotification = {
  id: string;
  type: NotificationType;
  createDate: string;
  organizationRef: string;
  /** Who acted. */
  userRef?: string;
  recipients: string[];
  /** The records that it is about, by what they are in it. */
  details: Record<string, { id?: unknown; companyRef?: unknown; userRef?: unknown }>;
};

interface NotificationsData {
  /** The newest first. */
  notifications: StoredNotification[];
  /** By person; absent until they change something. */
  notificationSettings: Map<string, NotificationSettings>;
}
declare module '../../data/data' {
  interface Data extends NotificationsData {}
}

export const createData = (): NotificationsData => ({ notifications: [], notificationSettings: new Map() });
