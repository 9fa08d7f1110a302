/*
 * Provides what the individual reports have in common: lookups, date formats, filters and the step
 * from records to CSV. `prepareReport` runs first and its result, the `Report`, is passed to the
 * filters and to `createCsv`. The filters read their limits from the query and throw an invalid
 * params error when dates are missing or malformed. Column names are tied to `headings`, so a
 * report can only use columns that have a translated heading.
 */
import { defineMessages } from 'react-intl';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { getDateObjectFromQuerystring, isDateQuerystringValid } from '@/data/dates/dates';
import { getDateEndInTimezone, getDateStartInTimezone, getLastWholeDay, type Instant } from '@/data/dates/timeZones';
import type { Organization } from '@/data/records/organization';
import { formatName } from '@/data/texts/names';
import type { Call } from '../../api';
import { type Cell, Csv } from '../../csv';
import { loadIntl } from '../../intl';
import { RequestError } from '../../requestError';
import type { WithCreateDate } from './days';

/* Helpers for all reports. */

const headings = defineMessages({
  amount: { id: 'report-amount', defaultMessage: 'Amount' },
  assignee: { defaultMessage: 'Assignee' },
  billingDetails: { defaultMessage: 'Billing Details' },
  canceled: { id: 'canceled-booking', defaultMessage: 'Canceled' },
  checkIn: { id: 'check-in-visit-label', defaultMessage: 'Check In' },
  checkOut: { id: 'check-out-visit-label', defaultMessage: 'Check Out' },
  comment: { defaultMessage: 'Comment' },
  company: { defaultMessage: 'Company' },
  credits: { defaultMessage: 'Credits' },
  currency: { defaultMessage: 'Currency' },
  date: { defaultMessage: 'Date' },
  dayPasses: { defaultMessage: 'Day Passes' },
  description: { defaultMessage: 'Description' },
  desk: { defaultMessage: 'Desk' },
  email: { defaultMessage: 'Email' },
  end: { defaultMessage: 'End' },
  event: { defaultMessage: 'Event' },
  host: { defaultMessage: 'Host' },
  invoice: { defaultMessage: 'Invoice' },
  issueDate: { defaultMessage: 'Issue Date' },
  joined: { id: 'report-joined', defaultMessage: 'Joined' },
  left: { id: 'report-left', defaultMessage: 'Left' },
  name: { id: 'user-name', defaultMessage: 'Name' },
  option: { id: 'suite-modal-organization-transaction-service-option-title', defaultMessage: 'Option' },
  payer: { id: 'report-payer', defaultMessage: 'Billed To' },
  paymentMethod: { defaultMessage: 'Payment Method' },
  phoneNumber: { defaultMessage: 'Phone Number' },
  product: { defaultMessage: 'Product' },
  quantity: { defaultMessage: 'Quantity' },
  room: { defaultMessage: 'Room' },
  seats: { id: 'suite-modal-organization-desks-booking-create-section-seats', defaultMessage: 'Seats' },
  start: { defaultMessage: 'Start' },
  status: { defaultMessage: 'Status' },
  subscription: { defaultMessage: 'Subscription' },
  taxes: { defaultMessage: 'Taxes' },
  taxRate: { defaultMessage: 'Tax Rate' },
  ticket: { id: 'support-ticket', defaultMessage: 'Ticket' },
  title: { defaultMessage: 'Title' },
  type: { defaultMessage: 'Type' },
  user: { defaultMessage: 'User' },
  users: { defaultMessage: 'Users' },
});

/** Functions that return the cells of a column. The columns appear in the order of the keys. */
export type Columns<R> = { [Heading in keyof typeof headings]?: (record: R) => Cell };

/**
 * Derived from the return value, so anything added to `prepareReport` is available to all reports
 * without a second declaration.
 */
export type Report = Awaited<ReturnType<typeof prepareReport>>;

/** Creates lookup maps and date formatters once, because a report can have very many rows. */
export async function prepareReport(call: Call, organization: Organization) {
  const { data, query } = call;
  // The language comes from the query, not from the account, and applies to headings, texts and
  // date formats alike.
  const intl = await loadIntl(query.locale);
  const users = new Map(data.accounts.map(({ userRef, user }) => [userRef, user]));
  const companies = new Map(data.companies.map(({ id, title }) => [id, title]));
  // Creates the formatter once per style and returns a function that reuses it for each row, since
  // constructing an `Intl.DateTimeFormat` is slow. Times appear in the location's time zone,
  // whatever the server uses. Missing dates are returned as they are instead of being formatted.
  const createFormat = (style: Intl.DateTimeFormatOptions) => {
    const formatter = new Intl.DateTimeFormat(intl.locale, { ...style, timeZone: organization.timezoneId });
    return (date: Instant | null | undefined) => date && formatter.format(new Date(date));
  };
  const formatDay = createFormat({ dateStyle: 'short' });
  const formatTime = createFormat({ dateStyle: 'short', timeStyle: 'short' });
  // Accepts null and undefined so that columns can pass optional refs without checking them first.
  const findUser = (userRef: string | null | undefined) => users.get(userRef ?? '');
  return {
    data,
    query,
    organization,
    intl,
    findUser,
    getName: (userRef: string | null | undefined) => {
      // Returns undefined for unknown users, for example after an account was removed, so the cell
      // is empty but the row stays.
      const user = findUser(userRef);
      return user && formatName(user.name, user.surname);
    },
    getCompanyTitle: (companyRef: string | null | undefined) => companies.get(companyRef ?? ''),
    formatDay,
    formatTime,
    /** Formats start and end: as first and last day if the record covers whole days, otherwise with times. */
    formatEnds: (startDate: string | undefined, endDate: string | undefined) => {
      // The stored end is exclusive, while `lastDay` is the last day that is covered. In Hamburg,
      // an end at 2026-03-30T22:00Z is midnight on March 31 and gives March 30.
      const lastDay = getLastWholeDay({ startDate, endDate, timezoneId: organization.timezoneId });
      return lastDay ? [startDate, lastDay].map(formatDay) : [startDate, endDate].map(formatTime);
    },
  };
}

export function createCsv<R>({ intl }: Report, records: R[], columns: Columns<R>) {
  // The keys determine both the headings and the cells of each row, which keeps them aligned.
  // Adding a column to a report therefore needs just one new key.
  const names = Object.keys(columns) as (keyof typeof headings)[];
  return new Csv([
    names.map((name) => intl.formatMessage(headings[name])),
    ...records.map((record) => names.map((name) => columns[name]?.(record))),
  ]);
}

/**
 * `members,nonmembers` becomes two entries. Empty parts are removed, so a missing or empty
 * parameter gives an empty list.
 */
export const parseList = (text: string | undefined) => (text ?? '').split(',').filter(Boolean);

/** Keeps the records whose kind is listed in the `type` query parameter. */
export function filterByKind<R>({ query }: Report, records: R[], kinds: Record<string, (record: R) => boolean>) {
  const asked = parseList(query.type);
  // A record is kept once, even if it fits several of the requested kinds. Requested names that
  // are not in `kinds` have no effect, and if nothing is requested, nothing is kept.
  return records.filter((record) => Object.entries(kinds).some(([kind, isOf]) => asked.includes(kind) && isOf(record)));
}

const filterByTimestamps = <R extends WithCreateDate>(records: R[], start: number, end: number) =>
  records.filter(({ createDate }) => {
    // A missing or unreadable `createDate` becomes NaN, for which both comparisons are false, so
    // the record is left out.
    const date = Date.parse(createDate ?? '');
    // The end is exclusive, so consecutive ranges that share a boundary never count a record
    // twice.
    return date >= start && date < end;
  });

/** Keeps records from `startDate` until just before `endDate`, which are timestamps. */
export function filterByTime<R extends WithCreateDate>({ query }: Report, records: R[]) {
  const [start, end] = [Date.parse(query.startDate ?? ''), Date.parse(query.endDate ?? '')];
  // Without this check, comparisons with NaN would exclude every record and the request would
  // return an empty report instead of an error.
  if (Number.isNaN(start) || Number.isNaN(end)) throw createInvalidDatesError();
  return filterByTimestamps(records, start, end);
}

/** Keeps records from the first through the last day. The query parameters are dates in the location's time zone. */
export function filterByDay<R extends WithCreateDate>(
  { query, organization }: Report,
  records: R[],
  from: string,
  to: string,
) {
  const { timezoneId } = organization;
  // Checks the format before parsing, because the query holds whatever the request sent. The
  // parameter names are passed in since they differ between reports.
  const read = (name: string) => {
    const text = query[name];
    if (!isDateQuerystringValid(text)) throw createInvalidDatesError();
    return getDateObjectFromQuerystring(text);
  };
  // Turns the days into timestamps in the location's time zone. Using the end of the last day
  // means that the same day for `from` and `to` covers that whole day. For June 16 in Hamburg the
  // range starts at 22:00 UTC on June 15, and a record from 22:30 UTC on June 16 already belongs
  // to the next day.
  return filterByTimestamps(
    records,
    getDateStartInTimezone({ dateObject: read(from), timezoneId }),
    getDateEndInTimezone({ dateObject: read(to), timezoneId }),
  );
}

/**
 * Shared by both date filters, so a bad range leads to the same error, answered with status 400,
 * in every report that filters by date.
 */
const createInvalidDatesError = () => new RequestError(EXCEPTION_INVALID_PARAMS, 'The report needs two dates.');
