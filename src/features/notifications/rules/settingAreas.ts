import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { CreatedByField, NotificationSettings } from '@/data/records/notificationSettings';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';

interface SettingSection<Switch extends PropertyKey> {
  header?: MessageDescriptor;
  /** Labels of the switches, by the name of their setting. */
  switches: { [_ in Switch]?: MessageDescriptor };
}

interface SettingAreaOf<Area extends keyof NotificationSettings> {
  area: Area;
  title: MessageDescriptor;
  iconName: MaterialIconName;
  eventName: string;
  sections: SettingSection<keyof NotificationSettings[Area]>[];
}

type SettingArea = { [Area in keyof NotificationSettings]: SettingAreaOf<Area> }[keyof NotificationSettings];

const administratorsLabel = defineMessage({ defaultMessage: 'Administrators' });
const membersLabel = defineMessage({ defaultMessage: 'Location Members' });

const createCreatedBySection = (header: MessageDescriptor): SettingSection<CreatedByField> => ({
  header,
  switches: {
    createdByAdmin: administratorsLabel,
    createdByMember: membersLabel,
    createdByNetworkMember: defineMessage({ defaultMessage: 'Network Members' }),
    createdByPublic: defineMessage({ defaultMessage: 'Nonmembers' }),
  },
});
const bookingSections = [
  createCreatedBySection(defineMessage({ defaultMessage: 'Bookings Created By' })),
  { switches: { deleted: defineMessage({ defaultMessage: 'Booking Deleted' }) } },
];

/** Areas of the notification settings by the name of their modal screen, in display order. */
export const settingAreas = {
  ModalAccountNotificationsRooms: {
    area: 'roomBooking',
    title: defineMessage({ defaultMessage: 'Rooms' }),
    iconName: 'meeting-room',
    eventName: 'Account Notifications Rooms Opened',
    sections: bookingSections,
  },
  ModalAccountNotificationsDesks: {
    area: 'deskBooking',
    title: defineMessage({ defaultMessage: 'Desks' }),
    iconName: 'event-seat',
    eventName: 'Account Notifications Desks Opened',
    sections: bookingSections,
  },
  ModalAccountNotificationsCreditOptions: {
    area: 'creditOption',
    title: defineMessage({ defaultMessage: 'Credit Packages' }),
    iconName: 'grade',
    eventName: 'Account Notifications Credit Options Opened',
    sections: [
      {
        header: defineMessage({ defaultMessage: 'Credits Purchased By' }),
        switches: { purchasedByAdmin: administratorsLabel, purchasedByMember: membersLabel },
      },
    ],
  },
  ModalAccountNotificationsInvoices: {
    area: 'invoice',
    title: defineMessage({ defaultMessage: 'Invoices' }),
    iconName: 'receipt',
    eventName: 'Account Notifications Invoices Opened',
    sections: [
      {
        switches: {
          paymentSucceeded: defineMessage({ defaultMessage: 'Payment Succeeded' }),
          paymentFailed: defineMessage({ defaultMessage: 'Payment Failed' }),
        },
      },
    ],
  },
  ModalAccountNotificationsEvents: {
    area: 'eventTicket',
    title: defineMessage({ defaultMessage: 'Events' }),
    iconName: 'confirmation-number',
    eventName: 'Account Notifications Events Opened',
    sections: [
      createCreatedBySection(defineMessage({ defaultMessage: 'Ticket Purchased By' })),
      { switches: { deleted: defineMessage({ defaultMessage: 'Ticket Canceled' }) } },
    ],
  },
  ModalAccountNotificationsShop: {
    area: 'order',
    title: defineMessage({ defaultMessage: 'Shop' }),
    iconName: 'work-outline',
    eventName: 'Account Notifications Shop Opened',
    sections: [createCreatedBySection(defineMessage({ defaultMessage: 'Product Purchased By' }))],
  },
  ModalAccountNotificationsBenefits: {
    area: 'application',
    title: defineMessage({ defaultMessage: 'Benefits' }),
    iconName: 'loyalty',
    eventName: 'Account Notifications Benefits Opened',
    sections: [createCreatedBySection(defineMessage({ defaultMessage: 'Application Submitted By' }))],
  },
} satisfies Record<string, SettingArea>;

export type SettingAreaName = keyof typeof settingAreas;

export const getSettingArea = (name: string): SettingArea => settingAreas[name as SettingAreaName];
