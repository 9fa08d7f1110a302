/*
 * Builds the CSV reports for memberships, companies, transactions, invoices, bookings, visits and
 * support tickets. Each entry maps a request path to a function that takes a prepared `Report`,
 * picks records from the stored data or the ledger, narrows them by location, kind or time, and
 * hands them to `createCsv` with one function per column. Formatting, name lookups and query
 * parsing come from the `Report` and the shared helpers, so the entries mostly decide which
 * records count and what each cell shows. Rows keep the order of their source, since nothing is
 * sorted here.
 */
import { defineMessages } from 'react-intl';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Bill } from '@/data/records/bill';
import type { Subscription } from '@/data/records/subscription';
import { formatName } from '@/data/texts/names';
import { getBillItemTypeTranslated, getQuantity } from '@/features/invoices/rules/billItemTexts';
import { getBillState } from '@/features/invoices/rules/billStates';
import { getBalanceTransactionLabel } from '@/features/payments/rules/balanceTransactions';
import { getPaymentMethod } from '@/features/payments/rules/getPaymentMethod';
import { getTransactionMoneyStatusWithAmountTranslation } from '@/features/payments/rules/getTransactionMoneyStatusWithAmountTranslation';
import {
  getMoneyTransactionMethod,
  getTransactionMoneyTypeTranslation,
} from '@/features/payments/rules/moneyTransactions';
import { getTicketStatusTranslated, getTicketTypeTranslated } from '@/features/support/rules/ticketLabels';
import type { Csv } from '../../csv';
import { getPayerName } from '../../money/invoices';
import type { StoredCreditsTransaction, StoredDayPassesTransaction, StoredTransaction } from '../transactions/data';
import { getPaymentDetails } from '../transactions/serialize';
import { listInvoices, listPayments, listSales, type Sale } from './ledger';
import {
  type Columns,
  createCsv,
  filterByDay,
  filterByKind,
  filterByTime,
  parseList,
  type Report,
} from './reportHelpers';
import { createItemFinder, getLineKindLabel } from './soldItems';

/**
 * `visits` and `contacts` must match the `kind` values in the visits report, which uses them as
 * keys into these messages.
 */
const texts = defineMessages({
  contacts: { defaultMessage: 'Contacts' },
  unpaid: { defaultMessage: 'Unpaid' },
  visits: { defaultMessage: 'Visits' },
  voided: { id: 'report-voided', defaultMessage: 'Voided' },
});

/**
 * Works for memberships and companies alike. Without a `planPeriod` there are no current terms to
 * look up, and the cell gets that empty value instead of a title.
 */
const getSubscriptionTitle = (subscriber: Subscription) =>
  subscriber.planPeriod && getCurrentTerms(subscriber).planTitle;

/** Reports that administrators can download, by request path. */
export const reportCreatorsByPath: Record<string, (report: Report) => Csv> = {
  '/community/v1.0/memberships/analytics/report': (report) => {
    // The `type` parameter decides which kinds are included. `members,nonmembers` returns all
    // memberships of the location, and a missing or empty `type` returns none.
    const members = filterByKind(report, filterByLocation(report, report.data.memberships), {
      members: isMember,
      // Defined as the opposite of `isMember`, so a membership of any other type falls in this
      // group and none is lost between the two.
      nonmembers: (each) => !isMember(each),
    });
    return createCsv(report, members, {
      // Name, email and phone number come from the account. If the account can't be found, these
      // cells are empty but the row stays.
      name: ({ userRef }) => report.getName(userRef),
      email: ({ userRef }) => report.findUser(userRef)?.email,
      phoneNumber: ({ userRef }) => report.findUser(userRef)?.phoneNumber,
      company: ({ companyRef }) => report.getCompanyTitle(companyRef),
      subscription: getSubscriptionTitle,
      joined: ({ createDate }) => report.formatTime(createDate),
      left: ({ deleteDate }) => report.formatTime(deleteDate),
    });
  },

  '/community/v1.0/companies/analytics/report': (report) => {
    const companies = filterByKind(report, filterByLocation(report, report.data.companies), {
      // Unlike memberships, companies have no type to check here: a company counts as a member
      // until it has a `deleteDate`.
      members: ({ deleteDate }) => !deleteDate,
      nonmembers: ({ deleteDate }) => Boolean(deleteDate),
    });
    // Filtered once, outside the column function, which runs again for every company.
    const members = report.data.memberships.filter(isMember);
    return createCsv(report, companies, {
      company: ({ title }) => title,
      email: ({ email }) => email,
      billingDetails: ({ billingAddress }) => billingAddress,
      // Counts memberships of type `member` only, so other memberships that refer to the company
      // don't add to its users.
      users: ({ id }) => members.filter(({ companyRef }) => companyRef === id).length,
      subscription: getSubscriptionTitle,
      joined: ({ createDate }) => report.formatTime(createDate),
      left: ({ deleteDate }) => report.formatTime(deleteDate),
    });
  },

  '/transactions/v1.2/analytics/report': (report) => {
    const { data, intl, query } = report;
    // Created once per report and then called for single rows to describe what was sold or booked.
    const findItem = createItemFinder(report);
    // Without a `companyRef` in the query all transactions pass. It takes an entry with a
    // `record`, so both branches below can use it.
    const isIncluded = ({ record }: { record: StoredTransaction }) =>
      !query.companyRef || record.companyRef === query.companyRef;
    // Columns shared by the balance reports and the money report. They are spread first and
    // therefore come first in the CSV.
    const columns: Columns<{ record: StoredTransaction }> = {
      date: ({ record }) => report.formatTime(record.date),
      user: ({ record }) => report.getName(record.userRef),
      company: ({ record }) => report.getCompanyTitle(record.companyRef),
    };

    if (query.type === 'credits' || query.type === 'dayPasses') {
      // Both kinds of balance transactions have the fields that the columns need, so one union
      // type serves both reports.
      const transactions: (StoredCreditsTransaction | StoredDayPassesTransaction)[] =
        query.type === 'credits' ? data.transactionsCredits : data.transactionsDayPasses;
      // Skip purchased credits unless their payment was approved.
      const entries = filterByLocation(report, transactions)
        .filter((record) => {
          // Only some records have a `transaction`, so its presence is checked first. Bookings and
          // other entries without a payment end up with `money` undefined and are kept, while a
          // purchase with the status PENDING or FAILED is dropped.
          const { money } = ('transaction' in record && record.transaction) || {};
          return !money || money.status === 'APPROVED';
        })
        .map((record) => ({ record, createDate: record.date }));
      // `filterByTime` reads `createDate`, but these records store their time as `date`. That is
      // why each was wrapped in an entry with a `createDate`; without it the time filter would
      // drop them all.
      return createCsv(report, filterByTime(report, entries).filter(isIncluded), {
        ...columns,
        // The record's own description is taken out and replaced with an empty one, because it has
        // a separate column. Fields from `findItem` are spread after the record and win where
        // names coincide.
        type: ({ record: { description, ...record } }) =>
          getBalanceTransactionLabel(intl, {
            ...record,
            ...findItem(record.itemRef),
            description: '',
            userCreatedBy: report.findUser(record.createdByRef),
          }),
        amount: ({ record }) => record.amount,
        description: ({ record }) => record.description,
      });
    }
    // Reached for every `type` other than `credits` and `dayPasses`, so a missing or unknown type
    // gives the money report. `status` can list several values, such as `FAILED,CANCELED`.
    return createCsv(report, filterByTime(report, listPayments(report, parseList(query.status))).filter(isIncluded), {
      ...columns,
      type: ({ record }) =>
        getTransactionMoneyTypeTranslation({ intl, transaction: { type: record.type, ...findItem(record.itemRef) } }),
      status: ({ record }) => getTransactionMoneyStatusWithAmountTranslation({ intl, status: record.money.status }),
      // Amount and currency are read from the ledger entry, while the status above comes from the
      // payment record itself.
      amount: ({ money }) => money.amount,
      currency: ({ money }) => money.currencyCode,
      paymentMethod: ({ record }) => getMoneyTransactionMethod(intl, getPaymentDetails(record)),
    });
  },

  '/bills/v1.0/analytics/report': (report) =>
    createCsv(report, filterByTime(report, listIssuedInvoices(report)), {
      invoice: ({ record }) => record.title,
      // Also used for the line items, so both invoice reports name the same payer, even if the
      // member no longer exists.
      payer: ({ record }) => getPayerName(record),
      issueDate: ({ record }) => report.formatTime(record.finalizeDate),
      amount: ({ money }) => money.amount,
      currency: ({ money }) => money.currencyCode,
      status: ({ record }) => getInvoiceStatusText(report, record),
    }),

  '/bills/v1.0/items/analytics/report': (report) => {
    const { data, intl } = report;
    const findItem = createItemFinder(report);
    // The time range applies to the invoices, not to their lines. The map lets each line find its
    // invoice by id without a search through all invoices.
    const bills = new Map(filterByTime(report, listIssuedInvoices(report)).map(({ record }) => [record.id, record]));
    const lines = data.billItems.flatMap((line) => {
      const bill = bills.get(line.billRef);
      // Wording stored with the invoice takes precedence over a lookup of the current item, so
      // later changes to an item don't alter it here. Lines whose invoice is a draft or outside
      // the range return an empty array, which `flatMap` removes.
      return bill ? { ...line, ...(bill.wording?.sold[line.id] ?? findItem(line.itemRef)), bill } : [];
    });
    return createCsv(report, lines, {
      invoice: ({ bill }) => bill.title,
      payer: ({ bill }) => getPayerName(bill),
      issueDate: ({ bill }) => report.formatTime(bill.finalizeDate),
      status: ({ bill }) => getInvoiceStatusText(report, bill),
      // The translated kind of the line, such as "Shop" or "Räume" in German. What exactly was
      // sold goes into the description column.
      type: (line) => intl.formatMessage(getLineKindLabel(line)),
      description: (line) => getBillItemTypeTranslated({ billItem: line, intl }),
      quantity: getQuantity,
      taxRate: ({ taxRate }) => taxRate,
      taxes: ({ taxAmount }) => taxAmount,
      amount: ({ grossAmount }) => grossAmount,
      currency: ({ currencyCode }) => currencyCode,
    });
  },

  '/rooms/v1.0/analytics/report': (report) => {
    const { data, query } = report;
    const titles = getTitlesById(data.rooms);
    // `roomRef` is optional and limits the report to one room. Without it the bookings of all
    // rooms are included.
    const sales = listSales(report, 'rooms').filter(({ record }) => !query.roomRef || record.roomRef === query.roomRef);
    return createCsv(report, filterByTime(report, sales), {
      ...createDateColumn(report),
      room: ({ record }) => titles.get(record.roomRef),
      title: ({ record }) => record.title,
      // Start and end are formatted together, because whether times are shown depends on both. A
      // booking of whole days gives `3/29/26` and `3/30/26`; others include the time of day.
      start: ({ record }) => report.formatEnds(record.dateStart, record.dateEnd)[0],
      end: ({ record }) => report.formatEnds(record.dateStart, record.dateEnd)[1],
      user: ({ record }) => report.getName(record.userRefOwner),
      ...createPaymentColumns(report),
    });
  },

  '/desks/v1.1/analytics/report': (report) => {
    const titles = getTitlesById(report.data.desks);
    // Desk reports are requested by calendar day instead of by timestamp, and both days are
    // included. The time range is about when the booking was created, not about the day it is for.
    return createCsv(report, filterByDay(report, listSales(report, 'desks'), 'startDate', 'endDate'), {
      ...createDateColumn(report),
      desk: ({ record }) => titles.get(record.deskRef),
      start: ({ record }) => report.formatDay(record.startDate),
      seats: ({ record }) => record.seats,
      user: ({ record }) => report.getName(record.userRefOwner),
      ...createPaymentColumns(report),
    });
  },

  '/events/v1.0/analytics/report': (report) => {
    // Attendee records only hold an `eventRef`, so title and dates are looked up here.
    const events = new Map(report.data.events.map((event) => [event.id, event]));
    return createCsv(report, filterByTime(report, listSales(report, 'events')), {
      ...createDateColumn(report),
      event: ({ record }) => events.get(record.eventRef)?.title,
      start: ({ record }) => {
        // If the event is not found, both dates are undefined and the row is kept without a title.
        const { startDate, endDate } = events.get(record.eventRef) ?? {};
        return report.formatEnds(startDate, endDate)[0];
      },
      user: ({ record }) => report.getName(record.userRef),
      checkIn: ({ record }) => report.formatTime(record.checkInDate),
      ...createPaymentColumns(report),
    });
  },

  '/services/v1.0/analytics/report': (report) =>
    createCsv(report, filterByTime(report, listSales(report, 'shop')), {
      ...createDateColumn(report),
      // Product and option are optional on an order, and a missing one leaves its cell empty.
      product: ({ record }) => record.service?.title,
      option: ({ record }) => record.serviceOption?.title,
      quantity: ({ record }) => record.quantity,
      user: ({ record }) => report.getName(record.userRef),
      comment: ({ record }) => record.comment,
      ...createPaymentColumns(report),
    }),

  '/visits/v1.0/analytics/report': (report) => {
    const { data, intl } = report;
    // Brings visits and contacts into one shape so that they can share columns. Visits use their
    // `date` as `createDate`, the field the day filter reads; contacts use `date` if they have one
    // and otherwise `createDate`. Contacts have no host or check-in, so these are set to undefined
    // to leave the cells empty.
    const visitors = [
      ...data.visits.map((visit) => ({ ...visit, kind: 'visits' as const, createDate: visit.date })),
      ...data.visitorContacts.map(({ createDate, date = createDate, ...contact }) => ({
        ...contact,
        kind: 'contacts' as const,
        createDate: date,
        userRefHost: undefined,
        checkInDate: undefined,
        checkOutDate: undefined,
      })),
    ];
    const asked = filterByKind(report, filterByLocation(report, visitors), {
      visits: ({ kind }) => kind === 'visits',
      contacts: ({ kind }) => kind === 'contacts',
    });
    // This report names its parameters `fromDate` and `toDate`, unlike the desk report.
    return createCsv(report, filterByDay(report, asked, 'fromDate', 'toDate'), {
      type: ({ kind }) => intl.formatMessage(texts[kind]),
      date: ({ createDate }) => report.formatTime(createDate),
      name: ({ visitorName, visitorSurname }) => formatName(visitorName, visitorSurname),
      email: ({ visitorEmail }) => visitorEmail,
      phoneNumber: ({ visitorPhoneNumber }) => visitorPhoneNumber,
      host: ({ userRefHost }) => report.getName(userRefHost),
      checkIn: ({ checkInDate }) => report.formatTime(checkInDate),
      checkOut: ({ checkOutDate }) => report.formatTime(checkOutDate),
    });
  },

  '/support/v1.0/analytics/report': (report) =>
    createCsv(report, filterByTime(report, filterByLocation(report, report.data.tickets)), {
      // Identifies the ticket by its number instead of its internal id.
      ticket: ({ number }) => number,
      date: ({ createDate }) => report.formatTime(createDate),
      type: ({ type }) => getTicketTypeTranslated(report.intl, type),
      status: ({ status }) => getTicketStatusTranslated(report.intl, status),
      description: ({ description }) => description,
      user: ({ userRefRequester }) => report.getName(userRefRequester),
      assignee: ({ userRefAssignee }) => report.getName(userRefAssignee),
    }),
};

/**
 * Needed for data read directly from the store, which can contain records of several locations.
 * The `const` helpers from here on may follow the map because its functions only run after the
 * module has loaded.
 */
const filterByLocation = <R extends { organizationRef?: string }>({ organization }: Report, records: R[]) =>
  records.filter(({ organizationRef }) => organizationRef === organization.id);

const isMember = ({ type }: { type: string }) => type === 'member';

const getTitlesById = (records: { id: string; title: string }[]) =>
  new Map(records.map(({ id, title }) => [id, title]));

/**
 * The date of a sale is when it was created. When a booking takes place is shown in separate
 * columns.
 */
const createDateColumn = (report: Report): Columns<Sale> => ({
  date: ({ createDate }) => report.formatTime(createDate),
});

/** Columns about cancellation and payment. Refunds are subtracted from the amounts. */
const createPaymentColumns = (report: Report): Columns<Sale> => ({
  // Filled only for cancelled sales, which remain in the report with their `deleteDate`.
  canceled: ({ record }) => report.formatTime(record.deleteDate),
  paymentMethod: ({ record }) => getPaymentMethod({ intl: report.intl, ...record }),
  // A sale without `money`, for example one paid with credits, leaves amount and currency empty
  // instead of showing 0.
  amount: ({ money }) => money?.amount,
  currency: ({ money }) => money?.currencyCode,
  credits: ({ credits }) => credits,
  dayPasses: ({ dayPasses }) => dayPasses,
});

/** Issued invoices. Drafts are excluded because they can still change. */
const listIssuedInvoices = (report: Report) => listInvoices(report).filter(({ record }) => record.finalizeDate);

/**
 * Text for the status column of both invoice reports. The cell stays empty for states that need no
 * remark and for unpaid invoices with an amount of 0.
 */
function getInvoiceStatusText({ intl }: Report, invoice: Bill) {
  const state = getBillState(invoice);
  // Once a payment has started, its own status says more than the state of the invoice, so the
  // text is the same as in the money report.
  if (state === 'paymentStarted')
    return getTransactionMoneyStatusWithAmountTranslation({ intl, status: invoice.transaction?.money?.status });
  if (state === 'voided') return intl.formatMessage(texts.voided);
  // Refund invoices have a negative amount and can be unpaid, too.
  return state === 'unpaid' && invoice.amount !== 0 ? intl.formatMessage(texts.unpaid) : undefined;
}
