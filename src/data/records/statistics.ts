import type { PaymentKind } from './paymentKinds';

/** API paths of the statistics, by area. */
export const statisticsPaths = {
  benefits: '/benefits/v1.0',
  community: '/community/v1.0',
  desks: '/desks/v1.1',
  events: '/events/v1.0',
  feed: '/stream/v1.0',
  invoices: '/bills/v1.0',
  occupancy: '/resources/v1.0',
  payments: '/transactions/v1.2',
  rooms: '/rooms/v1.0',
  shop: '/services/v1.0',
  subscriptions: '/plans/v1.0',
  support: '/support/v1.0',
  visitors: '/visits/v1.0',
} as const;

export type StatisticsArea = keyof typeof statisticsPaths;

/** A count, or an amount in the main unit of a currency, for one day at the location. */
export interface DailyValue {
  /** Such as "2024-03-09". */
  date: string;
  value: number;
}

/** One value per day, including zeros, from the first day of the month eleven months ago until today. */
export type DailySeries = DailyValue[];

type SeriesOf<Name extends string> = Record<Name, DailySeries>;

/** One entry per currency with any payments. */
type VolumesByCurrency<Name extends string = 'values'> = (SeriesOf<Name> & { currency: string })[];

export interface NamedValue {
  title: string;
  value: number;
}

/** Subscriptions by plan: the largest plans by name, the rest in total. */
export interface PlanValues {
  /** Subscriptions without a plan, with individual terms. */
  custom: number;
  plans: NamedValue[];
  other: number;
}

export type DeskKind = 'hotDesks' | 'dedicatedDesks' | 'offices';
export type InvoiceState = 'paid' | 'unpaid' | 'notReady';
export type RevenueSource = 'invoices' | 'rooms' | 'desks' | 'events' | 'shop' | 'credits';

/** Key figures of the current month, or current totals. */
export interface OverviewStatistics {
  benefits: { applications: number; period: string };
  community: { users: number; companies: number };
  desks: { bookings: number; volume: number; period: string };
  events: { attendees: number; volume: number; period: string };
  feed: { activities: number; likes: number; comments: number; period: string };
  invoices: Record<InvoiceState, number> & { period: string };
  /** In percent. */
  occupancy: { occupancy: number };
  payments: { volume: number; period: string };
  rooms: { bookings: number; volume: number; period: string };
  shop: { orders: number; volume: number; period: string };
  subscriptions: { active: number };
  support: { tickets: number };
  visitors: { visits: number; contacts: number; period: string };
}

export interface DetailedStatistics {
  benefits: SeriesOf<'applications'>;
  community: {
    membersWithCompany: number;
    membersWithoutCompany: number;
    companiesWithMembers: { companies: NamedValue[]; other: number };
  };
  desks: {
    bookingsByDeskType: SeriesOf<DeskKind>;
    volumeByDeskType: VolumesByCurrency<DeskKind>;
    bookingsByPaymentType: SeriesOf<PaymentKind>;
    volume: VolumesByCurrency;
  };
  events: {
    ticketsByPaymentType: SeriesOf<Exclude<PaymentKind, 'dayPasses' | 'externalPayment'>>;
    volume: VolumesByCurrency;
  };
  feed: SeriesOf<'activities' | 'likes' | 'comments'>;
  invoices: { quantity: SeriesOf<InvoiceState>; volume: SeriesOf<InvoiceState> };
  payments: { quantity: SeriesOf<RevenueSource>; volume: VolumesByCurrency<RevenueSource> };
  rooms: { bookingsByPaymentType: SeriesOf<Exclude<PaymentKind, 'dayPasses'>>; volume: VolumesByCurrency };
  shop: {
    ordersByPaymentType: SeriesOf<Exclude<PaymentKind, 'dayPasses' | 'externalPayment'>>;
    volume: VolumesByCurrency;
  };
  subscriptions: {
    plansActive: { members: number; companies: number };
    membership: { plans: number; total: number };
    company: { plans: number; total: number };
    plansByPeriod: { period: string; value: number }[];
    plansByTemplate: PlanValues;
    plansByVolume: PlanValues;
  };
  support: {
    ticketsByStatus: SeriesOf<'new' | 'inProgress' | 'solved' | 'closed'>;
    ticketsByType: { [Type in string]?: DailySeries };
  };
  visitors: SeriesOf<'visitRegistrations' | 'requestsApproved' | 'requestsPending' | 'requestsRejected' | 'contacts'>;
}
