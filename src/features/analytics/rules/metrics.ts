import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { OverviewStatistics, StatisticsArea } from '@/data/records/statistics';
import type { unitPluralForms } from './unitPluralForms';

export const areaTitles: Record<StatisticsArea, MessageDescriptor> = {
  benefits: defineMessage({ defaultMessage: 'Benefits' }),
  community: defineMessage({ defaultMessage: 'Community' }),
  desks: defineMessage({ defaultMessage: 'Desks' }),
  events: defineMessage({ defaultMessage: 'Events' }),
  feed: defineMessage({ defaultMessage: 'Feed' }),
  invoices: defineMessage({ defaultMessage: 'Invoices' }),
  occupancy: defineMessage({ defaultMessage: 'Occupancy' }),
  payments: defineMessage({ defaultMessage: 'Payments' }),
  rooms: defineMessage({ defaultMessage: 'Rooms' }),
  shop: defineMessage({ defaultMessage: 'Shop' }),
  subscriptions: defineMessage({ defaultMessage: 'Subscriptions' }),
  support: defineMessage({ defaultMessage: 'Support' }),
  visitors: defineMessage({ defaultMessage: 'Visitors' }),
};

/** Unit after a value: a word with plural forms, a word without them, or a symbol. */
export type ValueUnit = keyof typeof unitPluralForms | MessageDescriptor | 'currency' | 'percent';

interface Metric<Area extends StatisticsArea> {
  area: Area;
  isShown?: (organization: Organization) => boolean | undefined;
  values: { [Field in keyof OverviewStatistics[Area]]?: ValueUnit };
  time: 'month' | 'now' | 'today';
}

const createMetric = <Area extends StatisticsArea>(
  area: Area,
  time: Metric<Area>['time'],
  values: Metric<Area>['values'],
  isShown?: Metric<Area>['isShown'],
) => ({ area, time, values: Object.entries<ValueUnit>(values as Record<string, ValueUnit>), isShown });

/** Cards of the overview page, in their order. */
export const metrics = [
  createMetric('community', 'now', { users: 'users', companies: 'companies' }),
  createMetric('subscriptions', 'now', { active: 'subscriptions' }),
  createMetric(
    'invoices',
    'month',
    {
      paid: defineMessage({ defaultMessage: 'paid' }),
      unpaid: defineMessage({ defaultMessage: 'unpaid' }),
      notReady: defineMessage({ defaultMessage: 'draft' }),
    },
    ({ chargeCardEnabled }) => chargeCardEnabled,
  ),
  createMetric('payments', 'month', { volume: 'currency' }),
  createMetric(
    'occupancy',
    'today',
    { occupancy: 'percent' },
    ({ deskBookingEnabled, roomBookingEnabled }) => roomBookingEnabled || deskBookingEnabled,
  ),
  createMetric(
    'rooms',
    'month',
    { bookings: 'bookings', volume: 'currency' },
    ({ roomBookingEnabled }) => roomBookingEnabled,
  ),
  createMetric(
    'desks',
    'month',
    { bookings: 'bookings', volume: 'currency' },
    ({ deskBookingEnabled }) => deskBookingEnabled,
  ),
  createMetric(
    'feed',
    'month',
    { activities: 'posts', likes: 'likes', comments: 'comments' },
    ({ streamEnabled }) => streamEnabled,
  ),
  createMetric('events', 'month', { attendees: 'attendees', volume: 'currency' }, ({ eventsEnabled }) => eventsEnabled),
  createMetric('shop', 'month', { orders: 'orders', volume: 'currency' }, ({ servicesEnabled }) => servicesEnabled),
  createMetric('benefits', 'month', { applications: 'applications' }, ({ benefitsEnabled }) => benefitsEnabled),
  createMetric(
    'visitors',
    'month',
    { visits: 'visits', contacts: 'contacts' },
    ({ visitorsEnabled }) => visitorsEnabled,
  ),
  createMetric('support', 'now', { tickets: 'tickets' }, ({ supportEnabled }) => supportEnabled),
];

export type AreaMetric = (typeof metrics)[number];
