import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { FigureArea, OverviewFigures } from '@/data/records/figures';
import type { Organization } from '@/data/records/organization';
import type { figurePluralForms } from './figurePluralForms';

export const areaTitles: Record<FigureArea, MessageDescriptor> = {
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

/** Unit after a figure: a word with plural forms, a word without them, or a symbol. */
export type FigureUnit = keyof typeof figurePluralForms | MessageDescriptor | 'currency' | 'percent';

interface Metric<Area extends FigureArea> {
  area: Area;
  isShown?: (organization: Organization) => boolean | undefined;
  figures: { [Field in keyof OverviewFigures[Area]]?: FigureUnit };
  time: 'month' | 'now' | 'today';
}

const createMetric = <Area extends FigureArea>(
  area: Area,
  time: Metric<Area>['time'],
  figures: Metric<Area>['figures'],
  isShown?: Metric<Area>['isShown'],
) => ({ area, time, figures: Object.entries<FigureUnit>(figures as Record<string, FigureUnit>), isShown });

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
