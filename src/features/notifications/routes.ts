import { createScreen } from '@/ui/navigation/createScreen';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';

export const pages = {
  '/suite/notifications': createScreen(() => import('./pages/PageNotificationsMain'), screenOptionsLargeTitle),
  '/suite/notifications/settings': createScreen(() => import('./pages/PageNotificationsSettings')),
};

const areaSettingsModal = createScreen(() => import('./modals/ModalAccountNotifications'));

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountNotificationsBenefits: areaSettingsModal,
  ModalAccountNotificationsCreditOptions: areaSettingsModal,
  ModalAccountNotificationsDesks: areaSettingsModal,
  ModalAccountNotificationsEvents: areaSettingsModal,
  ModalAccountNotificationsInvoices: areaSettingsModal,
  ModalAccountNotificationsRooms: areaSettingsModal,
  ModalAccountNotificationsShop: areaSettingsModal,
};
