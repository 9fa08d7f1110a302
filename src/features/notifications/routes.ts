import { createScreen } from '@/ui/navigation/createScreen';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';

export const pages = {
  '/suite/notifications': createScreen(() => import('./pages/PageNotificationsMain'), screenOptionsLargeTitle),
  '/suite/notifications/settings': createScreen(() => import('./pages/PageNotificationsSettings')),
};

const notificationSettingsModal = createScreen(() => import('./modals/ModalAccountNotifications'));

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountNotificationsBenefits: notificationSettingsModal,
  ModalAccountNotificationsCreditOptions: notificationSettingsModal,
  ModalAccountNotificationsDesks: notificationSettingsModal,
  ModalAccountNotificationsEvents: notificationSettingsModal,
  ModalAccountNotificationsInvoices: notificationSettingsModal,
  ModalAccountNotificationsRooms: notificationSettingsModal,
  ModalAccountNotificationsShop: notificationSettingsModal,
};
