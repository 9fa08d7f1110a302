import { defineMessage, defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import type { PaymentKind } from '@/data/records/paymentKinds';
import type { DailySeries, DetailedStatistics, PlanValues, RevenueSource } from '@/data/records/statistics';
import { TICKET_STATUS_ARRAY, type TicketType } from '@/data/records/ticket';
import { getPlanPeriodTranslated } from '@/features/plans/rules/planTexts';
import { getTicketStatusTranslated, getTicketTypeTranslated } from '@/features/support/rules/ticketLabels';
import type { PieSlice } from '../charts/pieGeometry';
import type { ChartStack } from './periods';

/** Definition of a bar chart. The values are amounts of money if `currency` is set, otherwise counts. */
export interface BarChartDefinition {
  label: string;
  currency?: string;
  stacks: ChartStack<DailySeries[number]>[];
}

/** Definition of a ring chart, which shows the current state. Small charts are side by side on wide pages. */
export interface PieChartDefinition {
  label: string;
  currency?: string;
  isSmall?: boolean;
  slices: PieSlice[];
}

interface ChartPageDefinition {
  /** Name of the area in analytics events, such as "Benefits" in "Analytics Benefits Opened". */
  eventName: string;
}

export interface BarChartPageDefinition<Statistics> extends ChartPageDefinition {
  getBars: (response: Statistics, intl: IntlShape, currencyCode: string) => BarChartDefinition[];
  getPies?: undefined;
}

export interface PieChartPageDefinition<Statistics> extends ChartPageDefinition {
  getPies: (response: Statistics, intl: IntlShape, currencyCode: string) => PieChartDefinition[];
  getBars?: undefined;
}

/**
 * Creates named stacks from the series of a response, in the order of `labels`. Skips missing series, because not all
 * areas and servers return all of them.
 */
const createStacks = <Name extends string>(
  intl: IntlShape,
  labels: Record<Name, MessageDescriptor>,
  series: { [Series in NoInfer<Name>]?: DailySeries },
) =>
  Object.entries<MessageDescriptor>(labels).flatMap(([name, label]) => {
    const values = series[name as Name];
    return values ? { name: intl.formatMessage(label), values } : [];
  });

const getVolumeCharts = (intl: IntlShape, volume: DetailedStatistics['rooms']['volume']): BarChartDefinition[] =>
  volume.map(({ currency, values }) => ({
    label: intl.formatMessage({ defaultMessage: 'Volume, {currency}' }, { currency }),
    currency,
    stacks: [{ values }],
  }));

const paymentKindLabels: Record<PaymentKind, MessageDescriptor> = defineMessages({
  free: { defaultMessage: 'Free' },
  credits: { defaultMessage: 'Credits' },
  dayPasses: { defaultMessage: 'Day Passes' },
  invoices: { defaultMessage: 'Invoices' },
  externalPayment: { defaultMessage: 'External' },
  paymentGateway: { defaultMessage: 'Payment Gateway' },
});

const deskKindLabels = defineMessages({
  hotDesks: { defaultMessage: 'Hot Desk' },
  dedicatedDesks: { defaultMessage: 'Dedicated Desk' },
  offices: { defaultMessage: 'Office' },
});

const revenueSourceLabels: Record<RevenueSource, MessageDescriptor> = defineMessages({
  invoices: { defaultMessage: 'Invoices' },
  rooms: { defaultMessage: 'Rooms' },
  desks: { defaultMessage: 'Desks' },
  events: { defaultMessage: 'Events' },
  shop: { defaultMessage: 'Shop' },
  credits: { defaultMessage: 'Credit Packages' },
});

const invoiceStateLabels = defineMessages({
  paid: { defaultMessage: 'Paid' },
  unpaid: { defaultMessage: 'Unpaid' },
  notReady: { defaultMessage: 'Draft' },
});

const feedEntryLabels = defineMessages({
  activities: { defaultMessage: 'Post' },
  likes: { defaultMessage: 'Like' },
  comments: { id: 'feed-comment', defaultMessage: 'Comment' },
});

const visitTypeLabels = defineMessages({
  visitRegistrations: { defaultMessage: 'Registrations' },
  requestsApproved: { defaultMessage: 'Approved Requests' },
  requestsPending: { defaultMessage: 'Pending Requests' },
  requestsRejected: { defaultMessage: 'Rejected Requests' },
});

const otherLabel = defineMessage({ defaultMessage: 'Other' });

const createOtherSlice = (intl: IntlShape, value: number): PieSlice[] =>
  value > 0 ? [{ name: intl.formatMessage(otherLabel), y: value }] : [];

/** Returns the slices of a chart by plan, the largest first and "Other" last. */
function getPlanSlices(intl: IntlShape, values: PlanValues): PieSlice[] {
  const custom = { name: intl.formatMessage({ defaultMessage: 'Custom' }), y: values.custom };
  const plans = values.plans.map(({ title, value }) => ({ name: title, y: value }));
  return [
    ...[...(custom.y > 0 ? [custom] : []), ...plans].sort((one, another) => another.y - one.y),
    ...createOtherSlice(intl, values.other),
  ];
}

function getSubscriptionSlices(intl: IntlShape, { plans, total }: { plans: number; total: number }): PieSlice[] {
  return [
    { name: intl.formatMessage({ defaultMessage: 'With Subscription' }), y: plans },
    { name: intl.formatMessage({ defaultMessage: 'Without Subscription' }), y: total - plans },
  ];
}

type ChartsByArea = {
  [Area in keyof DetailedStatistics]:
    | BarChartPageDefinition<DetailedStatistics[Area]>
    | PieChartPageDefinition<DetailedStatistics[Area]>;
};

/** Charts on the page of each area, created from the response. */
export const chartsByArea: ChartsByArea = {
  benefits: {
    eventName: 'Benefits',
    getBars: ({ applications }, intl) => [
      { label: intl.formatMessage({ defaultMessage: 'Applications' }), stacks: [{ values: applications }] },
    ],
  },
  community: {
    eventName: 'Community',
    getPies: ({ membersWithCompany, membersWithoutCompany, companiesWithMembers }, intl) => [
      {
        label: intl.formatMessage({ id: 'users-counted', defaultMessage: 'Users' }),
        slices: [
          { name: intl.formatMessage({ defaultMessage: 'With Company' }), y: membersWithCompany },
          { name: intl.formatMessage({ defaultMessage: 'Without Company' }), y: membersWithoutCompany },
        ],
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Users by Company' }),
        slices: [
          ...companiesWithMembers.companies.map(({ title, value }) => ({ name: title, y: value })),
          ...createOtherSlice(intl, companiesWithMembers.other),
        ],
      },
    ],
  },
  desks: {
    eventName: 'Desks',
    getBars: ({ bookingsByDeskType, volumeByDeskType, bookingsByPaymentType, volume }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Bookings by Desk Type' }),
        stacks: createStacks(intl, deskKindLabels, bookingsByDeskType),
      },
      ...volumeByDeskType.map(({ currency, ...series }) => ({
        label: intl.formatMessage({ defaultMessage: 'Volume by Desk Type, {currency}' }, { currency }),
        currency,
        stacks: createStacks(intl, deskKindLabels, series),
      })),
      {
        label: intl.formatMessage({ defaultMessage: 'Bookings by Payment Method' }),
        stacks: createStacks(intl, paymentKindLabels, bookingsByPaymentType),
      },
      ...getVolumeCharts(intl, volume),
    ],
  },
  events: {
    eventName: 'Events',
    getBars: ({ ticketsByPaymentType, volume }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Attendees by Payment Method' }),
        stacks: createStacks(intl, paymentKindLabels, ticketsByPaymentType),
      },
      ...getVolumeCharts(intl, volume),
    ],
  },
  feed: {
    eventName: 'Feed',
    getBars: (response, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Activities by Type' }),
        stacks: createStacks(intl, feedEntryLabels, response),
      },
    ],
  },
  invoices: {
    eventName: 'Invoices',
    getBars: ({ quantity, volume }, intl, currency) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Quantity' }),
        stacks: createStacks(intl, invoiceStateLabels, quantity),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Volume, {currency}' }, { currency }),
        currency,
        stacks: createStacks(intl, invoiceStateLabels, volume),
      },
    ],
  },
  payments: {
    eventName: 'Payments',
    getBars: ({ quantity, volume }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Quantity' }),
        stacks: createStacks(intl, revenueSourceLabels, quantity),
      },
      ...volume.map(({ currency, ...series }) => ({
        label: intl.formatMessage({ defaultMessage: 'Volume by Source, {currency}' }, { currency }),
        currency,
        stacks: createStacks(intl, revenueSourceLabels, series),
      })),
    ],
  },
  rooms: {
    eventName: 'Rooms',
    getBars: ({ bookingsByPaymentType, volume }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Bookings by Payment Method' }),
        stacks: createStacks(intl, paymentKindLabels, bookingsByPaymentType),
      },
      ...getVolumeCharts(intl, volume),
    ],
  },
  shop: {
    eventName: 'Shop',
    getBars: ({ ordersByPaymentType, volume }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Orders by Payment Method' }),
        stacks: createStacks(intl, paymentKindLabels, ordersByPaymentType),
      },
      ...getVolumeCharts(intl, volume),
    ],
  },
  subscriptions: {
    eventName: 'Subscriptions',
    getPies: (response, intl, currency) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Subscriptions by Assignment' }),
        isSmall: true,
        slices: [
          {
            name: intl.formatMessage({ id: 'users-counted', defaultMessage: 'Users' }),
            y: response.plansActive.members,
          },
          { name: intl.formatMessage({ defaultMessage: 'Companies' }), y: response.plansActive.companies },
        ],
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Users by Subscription' }),
        isSmall: true,
        slices: getSubscriptionSlices(intl, response.membership),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Companies by Subscription' }),
        isSmall: true,
        slices: getSubscriptionSlices(intl, response.company),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Subscriptions by Plan Period' }),
        isSmall: true,
        slices: response.plansByPeriod.map(({ period, value }) => ({
          name: getPlanPeriodTranslated(intl, period),
          y: value,
        })),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Subscriptions by Plan' }),
        slices: getPlanSlices(intl, response.plansByTemplate),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Subscription Volume by Plan' }),
        currency,
        slices: getPlanSlices(intl, response.plansByVolume),
      },
    ],
  },
  support: {
    eventName: 'Support',
    getBars: ({ ticketsByStatus, ticketsByType }, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Tickets by Status' }),
        stacks: TICKET_STATUS_ARRAY.map((status) => ({
          name: getTicketStatusTranslated(intl, status),
          values: ticketsByStatus[status],
        })),
      },
      {
        label: intl.formatMessage({ defaultMessage: 'Tickets by Type' }),
        stacks: Object.entries(ticketsByType).map(([type, values = []]) => ({
          name: getTicketTypeTranslated(intl, type as TicketType),
          values,
        })),
      },
    ],
  },
  visitors: {
    eventName: 'Visitors',
    getBars: (response, intl) => [
      {
        label: intl.formatMessage({ defaultMessage: 'Visits & Requests' }),
        stacks: createStacks(intl, visitTypeLabels, response),
      },
      { label: intl.formatMessage({ defaultMessage: 'Contacts' }), stacks: [{ values: response.contacts }] },
    ],
  },
};
