import { defineMessage, type MessageDescriptor } from 'react-intl';
import type { FigureArea, OverviewFigures } from '@/data/records/figures';
import type { Organization } from '@/data/records/organization';
import type { countedWords } from './countedWords';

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

/** A figure is followed by the word for what is counted, by one word whatever the number, or by a sign. */
export type Unit = keyof typeof countedWords | MessageDescriptor | 'currency' | 'percent';

interface Metric<Area extends FigureArea> {
  area: Area;
  isShown?: (organization: Organization) => boolean | undefined;
  figures: { [Field in keyof OverviewFigures[Area]]?: Unit };
  time: 'month' | 'now' | 'today';
}

const metric = <Area extends FigureArea>(
  area: Area,
  time: Metric<Area>['time'],
  figures: Metric<Area>['figures'],
  isShown?: Metric<Area>['isShown'],
) => ({ area, time, figures: Object.entries<Unit>(figures as Record<string, Unit>), isShown });

/** The cards of the first page, in their order. */
export const metrics = [
  metric('community', 'now', { users: 'users', companies: 'companies' }),
  metric('subscriptions', 'now', { active: 'subscriptions' }),
  metric(
    'invoices',
    'month',
    {
      paid: defineMessage({ defaultMessage: 'paid' }),
      unpaid: defineMessage({ defaultMessage: 'unpaid' }),
      notReady: defineMessage({ defaultMessage: 'draft' }),
    },
    ({ chargeCardEnabled }) => chargeCardEnabled,
  ),
  metric('payments', 'month', { volume: 'currency' }),
  metric(
    'occupancy',
    'today',
    { occupancy: 'percent' },
    ({ deskBookingEnabled, roomBookingEnabled }) => roomBookingEnabled || deskBookingEnabled,
  ),
  metric(
    'rooms',
    'month',
    { bookings: 'bookings', volume: 'currency' },
    ({ roomBookingEnabled }) => roomBookingEnabled,
  ),
  metric(
    'desks',
    'month',
    { bookings: 'bookings', volume: 'currency' },
    ({ deskBookingEnabled }) => deskBookingEnabled,
  ),
  metric(
    'feed',
    'month',
    { activities: 'posts', likes: 'likes', comments: 'comments' },
    ({ streamEnabled }) => streamEnabled,
  ),
  metric('events', 'month', { attendees: 'attendees', volume: 'currency' }, ({ eventsEnabled }) => eventsEnabled),
  metric('shop', 'month', { orders: 'orders', volume: 'currency' }, ({ servicesEnabled }) => servicesEnabled),
  metric('benefits', 'month', { applications: 'applications' }, ({ benefitsEnabled }) => benefitsEnabled),
  metric('visitors', 'month', { visits: 'visits', contacts: 'contacts' }, ({ visitorsEnabled }) => visitorsEnabled),
  metric('support', 'now', { tickets: 'tickets' }, ({ supportEnabled }) => supportEnabled),
];

export type AreaMetric = (typeof metrics)[number];
