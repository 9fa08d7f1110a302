import { defineMessage, defineMessages, type MessageDescriptor } from 'react-intl';
import { type DateObject, getDateQuerystring } from '@/data/dates/dates';
import { getDateEndInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';

/** Types of reports, in the order of the select options. Also used in requests and file names. */
export const REPORT_TYPES = [
  'users',
  'companies',
  'transactions',
  'invoices',
  'invoiceItems',
  'roomBookings',
  'deskBookings',
  'eventUsers',
  'orders',
  'visitors',
  'supportTickets',
] as const;

export type ReportType = (typeof REPORT_TYPES)[number];

export const TRANSACTION_KINDS = ['money', 'credits', 'dayPasses'] as const;
export const TRANSACTION_STATUSES = ['APPROVED', 'PENDING', 'PROCESSING', 'FAILED', 'CANCELED'] as const;

/** Values of all filters. Each report uses only some of them. */
export interface ReportValues {
  fromDate: DateObject;
  toDate: DateObject;
  /** Keys of the switches that are on. */
  kinds: string[];
  transactionKind: (typeof TRANSACTION_KINDS)[number];
  statuses: string[];
  /** Empty for all companies. */
  companyRef: string;
  roomRef: string;
}

type GetQuery = (values: ReportValues, timezoneId: string) => Record<string, string | undefined>;

interface ReportDefinition {
  label: MessageDescriptor;
  path: string;
  getQuery: GetQuery;
  hasRange?: boolean;
  /** Explains which date the range refers to, if it isn't obvious. */
  rangeNote?: MessageDescriptor;
  /** Labels of the switches, in the order on the screen. */
  switches?: Record<string, MessageDescriptor>;
  filterBy?: 'company' | 'room';
}

const getTypeQuery: GetQuery = ({ kinds }) => ({ type: [...kinds].sort().join(',') });

/** Returns the range from the start of the first day to the end of the last day, in the location's time zone. */
const getDateRangeQuery: GetQuery = ({ fromDate, toDate }, timezoneId) => ({
  startDate: new Date(getDateStartInTimezone({ dateObject: fromDate, timezoneId })).toISOString(),
  endDate: new Date(getDateEndInTimezone({ dateObject: toDate, timezoneId })).toISOString(),
});

const memberKindLabels = defineMessages({
  members: { defaultMessage: 'Members' },
  nonmembers: { defaultMessage: 'Nonmembers' },
});

const issueDateText = defineMessage({ defaultMessage: 'Select the invoice issue date.' });
/** Not the date on which the booked event takes place. */
const bookingDateText = defineMessage({ defaultMessage: 'Select the date the booking was made.' });

export const reports: Record<ReportType, ReportDefinition> = {
  users: {
    label: defineMessage({ id: 'users-counted', defaultMessage: 'Users' }),
    path: '/community/v1.0/memberships/analytics/report',
    switches: memberKindLabels,
    getQuery: getTypeQuery,
  },
  companies: {
    label: defineMessage({ defaultMessage: 'Companies' }),
    path: '/community/v1.0/companies/analytics/report',
    switches: memberKindLabels,
    getQuery: getTypeQuery,
  },
  transactions: {
    label: defineMessage({ defaultMessage: 'Transactions' }),
    path: '/transactions/v1.2/analytics/report',
    hasRange: true,
    filterBy: 'company',
    getQuery: (values, timezoneId) => ({
      ...getDateRangeQuery(values, timezoneId),
      status: values.statuses.join(','),
      type: values.transactionKind,
      companyRef: values.companyRef || undefined,
    }),
  },
  invoices: {
    label: defineMessage({ defaultMessage: 'Invoices' }),
    path: '/bills/v1.0/analytics/report',
    hasRange: true,
    rangeNote: issueDateText,
    getQuery: getDateRangeQuery,
  },
  invoiceItems: {
    label: defineMessage({ defaultMessage: 'Invoice Items' }),
    path: '/bills/v1.0/items/analytics/report',
    hasRange: true,
    rangeNote: issueDateText,
    getQuery: getDateRangeQuery,
  },
  roomBookings: {
    label: defineMessage({ defaultMessage: 'Room Bookings' }),
    path: '/rooms/v1.0/analytics/report',
    hasRange: true,
    rangeNote: bookingDateText,
    filterBy: 'room',
    getQuery: (values, timezoneId) => ({
      ...getDateRangeQuery(values, timezoneId),
      roomRef: values.roomRef || undefined,
    }),
  },
  deskBookings: {
    label: defineMessage({ defaultMessage: 'Desk Bookings' }),
    path: '/desks/v1.1/analytics/report',
    hasRange: true,
    rangeNote: bookingDateText,
    getQuery: ({ fromDate, toDate }) => ({
      startDate: getDateQuerystring(fromDate),
      endDate: getDateQuerystring(toDate),
    }),
  },
  eventUsers: {
    label: defineMessage({ defaultMessage: 'Events' }),
    path: '/events/v1.0/analytics/report',
    hasRange: true,
    rangeNote: bookingDateText,
    getQuery: getDateRangeQuery,
  },
  orders: {
    label: defineMessage({ defaultMessage: 'Orders' }),
    path: '/services/v1.0/analytics/report',
    hasRange: true,
    getQuery: getDateRangeQuery,
  },
  visitors: {
    label: defineMessage({ defaultMessage: 'Visitors' }),
    path: '/visits/v1.0/analytics/report',
    hasRange: true,
    switches: defineMessages({ visits: { defaultMessage: 'Visits' }, contacts: { defaultMessage: 'Contacts' } }),
    getQuery: (values, timezoneId) => ({
      fromDate: getDateQuerystring(values.fromDate),
      toDate: getDateQuerystring(values.toDate),
      ...getTypeQuery(values, timezoneId),
    }),
  },
  supportTickets: {
    label: defineMessage({ defaultMessage: 'Support Tickets' }),
    path: '/support/v1.0/analytics/report',
    hasRange: true,
    getQuery: getDateRangeQuery,
  },
};
