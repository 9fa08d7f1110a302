import { placeholder } from '@/ui/navigation/placeholder';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';

export const pages = {
  '/suite/notifications': placeholder('PageNotificationsMain', screenOptionsLargeTitle),
  '/suite/notifications/settings': placeholder('PageNotificationsSettings'),
};

/** Modal screens that stay open when the session ends. */
export const tabModals = {
  ModalAccountNotificationsBenefits: placeholder('ModalAccountNotificationsBenefits'),
  ModalAccountNotificationsCreditOptions: placeholder('ModalAccountNotificationsCreditOptions'),
  ModalAccountNotificationsDesks: placeholder('ModalAccountNotificationsDesks'),
  ModalAccountNotificationsEvents: placeholder('ModalAccountNotificationsEvents'),
  ModalAccountNotificationsInvoices: placeholder('ModalAccountNotificationsInvoices'),
  ModalAccountNotificationsRooms: placeholder('ModalAccountNotificationsRooms'),
  ModalAccountNotificationsShop: placeholder('ModalAccountNotificationsShop'),
};
