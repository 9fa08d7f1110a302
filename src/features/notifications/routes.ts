import { screen } from '@/ui/navigation/screen';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';

export const pages = {
  '/suite/notifications': screen(() => import('./pages/PageNotificationsMain'), screenOptionsLargeTitle),
  '/suite/notifications/settings': screen(() => import('./pages/PageNotificationsSettings')),
};

const settingsOfArea = screen(() => import('./modals/ModalAccountNotifications'));

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountNotificationsBenefits: settingsOfArea,
  ModalAccountNotificationsCreditOptions: settingsOfArea,
  ModalAccountNotificationsDesks: settingsOfArea,
  ModalAccountNotificationsEvents: settingsOfArea,
  ModalAccountNotificationsInvoices: settingsOfArea,
  ModalAccountNotificationsRooms: settingsOfArea,
  ModalAccountNotificationsShop: settingsOfArea,
};
