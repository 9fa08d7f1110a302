import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { getDateObjectFromQuerystring, isDateQuerystringValid } from '@/data/helpers/dates';
import { formatName } from '@/data/helpers/names';
import { getDateEndInTimezone, getDateStartInTimezone } from '@/data/helpers/timeZones';
import type { Organization } from '@/data/records/organization';
import type { Transaction } from '@/data/records/transaction';
import type { Call } from '../../api';
import { type Cell, Csv } from '../../csv';
import { findPayer, type InvoicePayer } from '../../invoices';
import { Refusal } from '../../refusal';
import type { CreditsMovement, DayPassesMovement, Movement } from '../transactions/data';
import { getPaidMoney, type Sale } from './sales';

type Report = ReturnType<typeof openReport>;

/** What the rows are written with. There may be a great many of them, so whatever takes long is made ready before. */
export function openReport(call: Call, organization: Organization) {
  const users = new Map(call.data.accounts.map(({ userRef, user }) => [userRef, user]));
  const createFormat = (style: Intl.DateTimeFormatOptions) => {
    const formatter = new Intl.DateTimeFormat(call.query.locale, { ...style, timeZone: organization.timezoneId });
    return (date: string | null | undefined) => date && formatter.format(new Date(date));
  };
  const findUser = (userRef: string | null | undefined) => users.get(userRef ?? '');
  return {
    call,
    organization,
    findUser,
    getName: (userRef: string | null | undefined) => {
      const user = findUser(userRef);
      return user && formatName(user.name, user.surname);
    },
    formatDay: createFormat({ dateStyle: 'short' }),
    formatTime: createFormat({ dateStyle: 'short', timeStyle: 'short' }),
  };
}

type Columns<R> = Record<string, (record: R) => Cell>;

/** What an administrator may download, by the path of the call. */
export const reports: Record<string, (report: Report) => Csv> = {
  '/community/v1.0/memberships/analytics/report': (report) => {
    const { companies, memberships } = report.call.data;
    return write(report, ofKinds(report, memberships, { members: isMember, nonmembers: (each) => !isMember(each) }), {
      Name: ({ userRef }) => report.getName(userRef),
      Email: ({ userRef }) => report.findUser(userRef)?.email,
      Phone: ({ userRef }) => report.findUser(userRef)?.phoneNumber,
      Company: ({ companyRef }) => companies.find(({ id }) => id === companyRef)?.title,
      Subscription: ({ planPeriod, planTitle }) => planPeriod && planTitle,
      Joined: ({ createDate }) => report.formatTime(createDate),
      Left: ({ deleteDate }) => report.formatTime(deleteDate),
    });
  },

  '/community/v1.0/companies/analytics/report': (report) => {
    const { companies, memberships } = report.call.data;
    return write(
      report,
      ofKinds(report, companies, {
        members: ({ deleteDate }) => !deleteDate,
        nonmembers: ({ deleteDate }) => Boolean(deleteDate),
      }),
      {
        Company: ({ title }) => title,
        Email: ({ email }) => email,
        'Billing Address': ({ billingAddress }) => billingAddress,
        Users: ({ id }) => memberships.filter((each) => isMember(each) && each.companyRef === id).length,
        Subscription: ({ planPeriod, planTitle }) => planPeriod && planTitle,
        Joined: ({ createDate }) => report.formatTime(createDate),
        Left: ({ deleteDate }) => report.formatTime(deleteDate),
      },
    );
  },

  '/transactions/v1.2/analytics/report': (report) => {
    const { data, query } = report.call;
    const isAsked = ({ companyRef }: Movement) => !query.companyRef || companyRef === query.companyRef;
    const columns: Columns<Movement> = {
      Date: ({ date }) => report.formatTime(date),
      User: ({ userRef }) => report.getName(userRef),
      Company: ({ companyRef }) => data.companies.find(({ id }) => id === companyRef)?.title,
    };
    const inRange = <M extends Movement>(movements: M[]) =>
      ofInstants(report, movements, ({ date }) => date).filter(isAsked);

    const balances: Record<string, (CreditsMovement | DayPassesMovement)[]> = {
      credits: data.transactionsCredits,
      dayPasses: data.transactionsDayPasses,
    };
    const balance = balances[query.type ?? ''];
    if (balance)
      return write(report, inRange(balance), {
        ...columns,
        Type: ({ type }) => type,
        Amount: ({ amount }) => amount,
        Description: ({ description }) => description,
      });
    const statuses = readList(query.status);
    return write(
      report,
      inRange(data.transactionsMoney).filter(({ money }) => statuses.includes(money.status)),
      {
        ...columns,
        Type: ({ type }) => type,
        Status: ({ money }) => money.status,
        Amount: ({ money }) => money.amount,
        Currency: ({ money }) => money.currencyCode,
        'Payment Method': ({ money }) => money.paymentMethodLabel ?? money.paymentType,
      },
    );
  },

  '/bills/v1.0/analytics/report': (report) => {
    const { data } = report.call;
    return write(report, ofInstants(report, data.bills, getIssueDate), {
      Invoice: ({ title }) => title,
      Payer: (bill) => getPayerName(report, bill),
      Issued: ({ finalizeDate }) => report.formatTime(finalizeDate),
      Amount: ({ amountWithUpcomingItems }) => amountWithUpcomingItems,
      Currency: ({ currencyCode }) => currencyCode,
      Status: ({ transaction, voidDate }) => (voidDate ? 'VOIDED' : (transaction?.money?.status ?? 'UNPAID')),
    });
  },

  '/bills/v1.0/items/analytics/report': (report) => {
    const { data } = report.call;
    const bills = new Map(data.bills.map((bill) => [bill.id, bill]));
    const items = data.billItems.flatMap((item) => {
      const bill = bills.get(item.billRef);
      return bill ? { ...item, bill, organizationRef: bill.organizationRef } : [];
    });
    return write(
      report,
      ofInstants(report, items, ({ bill }) => getIssueDate(bill)),
      {
        Invoice: ({ bill }) => bill.title,
        Payer: ({ bill }) => getPayerName(report, bill),
        Issued: ({ bill }) => report.formatTime(bill.finalizeDate),
        Type: ({ type }) => type,
        Description: ({ description }) => description,
        Quantity: ({ quantity }) => quantity,
        'Tax Rate': ({ taxRate }) => taxRate,
        Tax: ({ taxAmount }) => taxAmount,
        Total: ({ grossAmount }) => grossAmount,
        Currency: ({ currencyCode }) => currencyCode,
      },
    );
  },

  '/rooms/v1.0/analytics/report': (report) => {
    const { data, query } = report.call;
    const bookings = ofInstants(report, data.roomBookings, ({ dateStart }) => dateStart);
    return write(
      report,
      bookings.filter(({ roomRef }) => !query.roomRef || roomRef === query.roomRef),
      {
        Room: ({ roomRef }) => data.rooms.find(({ id }) => id === roomRef)?.title,
        Title: ({ title }) => title,
        Start: ({ dateStart }) => report.formatTime(dateStart),
        End: ({ dateEnd }) => report.formatTime(dateEnd),
        User: ({ userRefOwner }) => report.getName(userRefOwner),
        ...paidColumns(report),
      },
    );
  },

  '/desks/v1.1/analytics/report': (report) => {
    const { data } = report.call;
    return write(
      report,
      ofDays(report, data.deskBookings, ({ startDate }) => startDate, 'startDate', 'endDate'),
      {
        Desk: ({ deskRef }) => data.desks.find(({ id }) => id === deskRef)?.title,
        Day: ({ startDate }) => report.formatDay(startDate),
        Seats: ({ seats }) => seats,
        User: ({ userRefOwner }) => report.getName(userRefOwner),
        ...paidColumns(report),
      },
    );
  },

  '/events/v1.0/analytics/report': (report) => {
    const { data } = report.call;
    const events = new Map(data.events.map((event) => [event.id, event]));
    const tickets = data.eventUsers.filter(({ role }) => role === 'attendee');
    return write(
      report,
      ofInstants(report, tickets, ({ eventRef }) => events.get(eventRef)?.startDate),
      {
        Event: ({ eventRef }) => events.get(eventRef)?.title,
        Start: ({ eventRef }) => report.formatTime(events.get(eventRef)?.startDate),
        User: ({ userRef }) => report.getName(userRef),
        'Checked In': ({ checkInDate }) => report.formatTime(checkInDate),
        ...paidColumns(report),
      },
    );
  },

  '/services/v1.0/analytics/report': (report) =>
    write(
      report,
      ofInstants(report, report.call.data.orders, ({ createDate }) => createDate),
      {
        Date: ({ createDate }) => report.formatTime(createDate),
        Product: ({ service }) => service?.title,
        Option: ({ serviceOption }) => serviceOption?.title,
        Quantity: ({ quantity }) => quantity,
        User: ({ userRef }) => report.getName(userRef),
        Comment: ({ comment }) => comment,
        ...paidColumns(report),
      },
    ),

  '/visits/v1.0/analytics/report': (report) => {
    const { data } = report.call;
    const visitors = [
      ...data.visits.map((visit) => ({ ...visit, kind: 'visits' })),
      ...data.visitorContacts.map(({ createDate, date = createDate, ...contact }) => ({
        ...contact,
        date,
        kind: 'contacts',
        userRefHost: undefined,
        checkInDate: undefined,
        checkOutDate: undefined,
      })),
    ];
    const asked = ofKinds(report, visitors, {
      visits: ({ kind }) => kind === 'visits',
      contacts: ({ kind }) => kind === 'contacts',
    });
    return write(
      report,
      ofDays(report, asked, ({ date }) => date, 'fromDate', 'toDate'),
      {
        Type: ({ kind }) => kind,
        Date: ({ date }) => report.formatTime(date),
        Visitor: ({ visitorName, visitorSurname }) => formatName(visitorName, visitorSurname),
        Email: ({ visitorEmail }) => visitorEmail,
        Phone: ({ visitorPhoneNumber }) => visitorPhoneNumber,
        Host: ({ userRefHost }) => report.getName(userRefHost),
        'Checked In': ({ checkInDate }) => report.formatTime(checkInDate),
        'Checked Out': ({ checkOutDate }) => report.formatTime(checkOutDate),
      },
    );
  },

  '/support/v1.0/analytics/report': (report) =>
    write(
      report,
      ofInstants(report, report.call.data.tickets, ({ createDate }) => createDate),
      {
        Number: ({ number }) => number,
        Date: ({ createDate }) => report.formatTime(createDate),
        Type: ({ type }) => type,
        Status: ({ status }) => status,
        Description: ({ description }) => description,
        Requester: ({ userRefRequester }) => report.getName(userRefRequester),
        Assignee: ({ userRefAssignee }) => report.getName(userRefAssignee),
      },
    ),
};

const isMember = ({ type }: { type: string }) => type === 'member';

const getIssueDate = ({ finalizeDate }: { finalizeDate?: string | null }) => finalizeDate;

const paidColumns = (report: Report): Columns<Sale & { deleteDate?: string | null }> => ({
  Booked: ({ createDate }) => report.formatTime(createDate),
  Cancelled: ({ deleteDate }) => report.formatTime(deleteDate),
  Payment: ({ paymentType }) => paymentType,
  Amount: (sale) => getPaidMoney(sale)?.amount,
  Currency: (sale) => getPaidMoney(sale)?.currencyCode,
  Credits: ({ transaction }) => getSpent(transaction?.credits),
  'Day Passes': ({ transaction }) => getSpent(transaction?.dayPasses),
});

const getSpent = (spent: Transaction['credits'] | Transaction['dayPasses']) => spent && Math.abs(spent.amount);

function write<R extends { organizationRef?: string }>({ organization }: Report, records: R[], columns: Columns<R>) {
  const rows = records
    .filter(({ organizationRef }) => organizationRef === organization.id)
    .map((record) => Object.values(columns).map((read) => read(record)));
  return new Csv([Object.keys(columns), ...rows]);
}

const readList = (text: string | undefined) => (text ?? '').split(',').filter(Boolean);

/** Of several kinds of records in one report, those that were asked for. */
function ofKinds<R>({ call }: Report, records: R[], kinds: Record<string, (record: R) => boolean>) {
  const asked = readList(call.query.type).flatMap((kind) => kinds[kind] ?? []);
  return records.filter((record) => asked.some((isAsked) => isAsked(record)));
}

type GetDate<R> = (record: R) => string | null | undefined;

const ofRange = <R>(records: R[], getDate: GetDate<R>, start: number, end: number) =>
  records.filter((record) => {
    const date = Date.parse(getDate(record) ?? '');
    return date >= start && date < end;
  });

/** From one moment until another. */
function ofInstants<R>({ call }: Report, records: R[], getDate: GetDate<R>) {
  const [start, end] = [Date.parse(call.query.startDate ?? ''), Date.parse(call.query.endDate ?? '')];
  if (Number.isNaN(start) || Number.isNaN(end)) throw refuseDates();
  return ofRange(records, getDate, start, end);
}

/** From one day at the location through another. */
function ofDays<R>({ call, organization }: Report, records: R[], getDate: GetDate<R>, from: string, to: string) {
  const { timezoneId } = organization;
  const read = (name: string) => {
    const text = call.query[name];
    if (!isDateQuerystringValid(text)) throw refuseDates();
    return getDateObjectFromQuerystring(text);
  };
  return ofRange(
    records,
    getDate,
    getDateStartInTimezone({ dateObject: read(from), timezoneId }),
    getDateEndInTimezone({ dateObject: read(to), timezoneId }),
  );
}

const refuseDates = () => new Refusal(EXCEPTION_INVALID_PARAMS, 'The report needs two dates.');

function getPayerName(report: Report, bill: InvoicePayer) {
  const payer = findPayer(report.call.data, bill);
  return payer && ('title' in payer ? payer.title : report.getName(payer.userRef));
}
