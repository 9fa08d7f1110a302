import { getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import {
  ACTIVITY_REACTION_TYPE_COMMENT,
  ACTIVITY_REACTION_TYPE_LIKE,
  type ActivityReactionType,
} from '@/data/records/activityReaction';
import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type DeskType } from '@/data/records/desk';
import type { Goods } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY } from '@/data/records/plan';
import type {
  DetailedStatistics,
  NamedValue,
  OverviewStatistics,
  PlanValues,
  RevenueSource,
  StatisticsArea,
} from '@/data/records/statistics';
import type { Subscription } from '@/data/records/subscription';
import { TICKET_STATUS_ARRAY, TICKET_TYPE_ARRAY } from '@/data/records/ticket';
import { getMonths } from '@/features/plans/rules/addPeriods';
import { findCompaniesAssignedDuring } from '../../resources';
import type { StoredMoneyTransaction } from '../transactions/data';
import type { Days, RecordsByDay } from './days';
import {
  isIncludedInTotals,
  type LocationContext,
  listBilledPayments,
  listInvoices,
  listPayments,
  listSales,
  paymentKindChecks,
  type Sale,
  type SaleArea,
} from './ledger';
import { createMoneySeries, createMoneySeriesByKind, createSeriesByKind, sumMoney } from './series';

/** Limited by the number of chart colours, of which "Other" and, for plans, "Custom" need one each. */
const MAX_COMPANIES = 6;
const MAX_PLANS = 5;

/** Only desks can be paid with day passes, and only bookings can be paid outside the app. */
const { dayPasses, ...roomSaleKinds } = paymentKindChecks;
const { externalPayment, ...otherSaleKinds } = roomSaleKinds;

/** The location and the days for which statistics are calculated. */
export interface StatisticsContext extends LocationContext {
  days: Days;
}

type StatisticsCalculators = {
  [Area in StatisticsArea]: {
    overview: (context: StatisticsContext) => OverviewStatistics[Area];
  } & (Area extends keyof DetailedStatistics
    ? { detailed: (context: StatisticsContext) => DetailedStatistics[Area] }
    : { detailed?: undefined });
};

export const statistics: StatisticsCalculators = {
  benefits: {
    overview: ({ days, ...context }) => ({
      applications: getCurrentRecords(context, context.data.benefitApplications).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...context }) => ({
      applications: days.count(getCurrentRecords(context, context.data.benefitApplications)),
    }),
  },

  community: {
    overview: (context) => ({ users: getMembers(context).length, companies: getCompanies(context).length }),
    detailed: (context) => {
      const members = getMembers(context);
      const companies = getCompanies(context).map(({ id, title }) => ({
        title,
        value: members.filter(({ companyRef }) => companyRef === id).length,
      }));
      const membersWithCompany = sumValues(companies);
      const { named, other } = groupSmallestAsOther(companies, MAX_COMPANIES);
      return {
        membersWithCompany,
        membersWithoutCompany: members.length - membersWithCompany,
        companiesWithMembers: { companies: named, other },
      };
    },
  },

  desks: {
    overview: (context) => {
      const { count: bookings, ...money } = summarizeSales(context, 'desks');
      return { bookings, ...money };
    },
    detailed: ({ days, ...context }) => {
      const types = new Map(context.data.desks.map(({ id, type }) => [id, type]));
      const isAtDesk =
        (deskType: DeskType) =>
        ({ record }: { record: { deskRef: string } }) =>
          types.get(record.deskRef) === deskType;
      const kinds = {
        hotDesks: isAtDesk(DESK_TYPE_HOT_DESK),
        dedicatedDesks: isAtDesk(DESK_TYPE_DEDICATED_DESK),
        offices: isAtDesk(DESK_TYPE_OFFICE),
      };
      const bookings = days.groupByDay(listSales(context, 'desks', days.isShown).filter(isIncludedInTotals));
      return {
        bookingsByDeskType: createSeriesByKind(bookings, kinds),
        volumeByDeskType: createMoneySeries(bookings, kinds),
        bookingsByPaymentType: createSeriesByKind(bookings, paymentKindChecks),
        volume: createVolumeSeries(bookings),
      };
    },
  },

  events: {
    overview: (context) => {
      const { count: attendees, ...money } = summarizeSales(context, 'events');
      return { attendees, ...money };
    },
    detailed: ({ days, ...context }) => {
      const tickets = days.groupByDay(listSales(context, 'events', days.isShown).filter(isIncludedInTotals));
      return { ticketsByPaymentType: createSeriesByKind(tickets, otherSaleKinds), volume: createVolumeSeries(tickets) };
    },
  },

  feed: {
    overview: ({ days, ...context }) => ({
      activities: getCurrentRecords(context, context.data.activities).filter(days.isInMonth).length,
      likes: getReactions(context, ACTIVITY_REACTION_TYPE_LIKE).filter(days.isInMonth).length,
      comments: getReactions(context, ACTIVITY_REACTION_TYPE_COMMENT).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...context }) => ({
      activities: days.count(getCurrentRecords(context, context.data.activities)),
      likes: days.count(getReactions(context, ACTIVITY_REACTION_TYPE_LIKE)),
      comments: days.count(getReactions(context, ACTIVITY_REACTION_TYPE_COMMENT)),
    }),
  },

  invoices: {
    overview: ({ days, ...context }) => {
      const invoices = listInvoices(context).filter(days.isInMonth);
      return {
        paid: invoices.filter(invoiceStateChecks.paid).length,
        unpaid: invoices.filter(invoiceStateChecks.unpaid).length,
        notReady: invoices.filter(invoiceStateChecks.notReady).length,
        period: days.period,
      };
    },
    detailed: ({ days, ...context }) => {
      const invoices = days.groupByDay(listInvoices(context));
      return {
        quantity: createSeriesByKind(invoices, invoiceStateChecks),
        volume: createMoneySeriesByKind(invoices, invoiceStateChecks, context.organization.currencyCode),
      };
    },
  },

  occupancy: {
    overview: (context) => {
      const resources = [
        ...getCurrentRecords(context, context.data.rooms),
        ...getCurrentRecords(context, context.data.desks),
      ];
      const assigned = resources.filter(
        (resource) => findCompaniesAssignedDuring(context.data, resource, Date.now()).length > 0,
      );
      return { occupancy: resources.length > 0 ? (100 * assigned.length) / resources.length : 0 };
    },
  },

  payments: {
    overview: ({ days, ...context }) => ({
      volume: sumMoney(listBilledPayments(context).filter(days.isInMonth), context.organization.currencyCode),
      period: days.period,
    }),
    detailed: ({ days, ...context }) => {
      const payments = listPayments(context);
      return {
        quantity: createSeriesByKind(
          days.groupByDay(payments.filter(({ money }) => money.amount > 0)),
          revenueSourceChecks,
        ),
        volume: createMoneySeries(days.groupByDay(payments), revenueSourceChecks),
      };
    },
  },

  rooms: {
    overview: (context) => {
      const { count: bookings, ...money } = summarizeSales(context, 'rooms');
      return { bookings, ...money };
    },
    detailed: ({ days, ...context }) => {
      const bookings = days.groupByDay(listSales(context, 'rooms', days.isShown).filter(isIncludedInTotals));
      return {
        bookingsByPaymentType: createSeriesByKind(bookings, roomSaleKinds),
        volume: createVolumeSeries(bookings),
      };
    },
  },

  shop: {
    overview: (context) => {
      const { count: orders, ...money } = summarizeSales(context, 'shop');
      return { orders, ...money };
    },
    detailed: ({ days, ...context }) => {
      const orders = days.groupByDay(listSales(context, 'shop', days.isShown).filter(isIncludedInTotals));
      return { ordersByPaymentType: createSeriesByKind(orders, otherSaleKinds), volume: createVolumeSeries(orders) };
    },
  },

  subscriptions: {
    overview: (context) => ({
      active: [...getMembers(context), ...getCompanies(context)].filter(isSubscribed).length,
    }),
    detailed: (context) => {
      const [members, companies] = [getMembers(context), getCompanies(context)];
      const [subscribedMembers, subscribedCompanies] = [members.filter(isSubscribed), companies.filter(isSubscribed)];
      const subscriptions = [...subscribedMembers, ...subscribedCompanies].map(getCurrentTerms);
      const periods = PLAN_PERIODS_ARRAY.map((period) => ({
        period,
        value: subscriptions.filter(({ planPeriod }) => planPeriod === period).length,
      }));
      return {
        plansActive: { members: subscribedMembers.length, companies: subscribedCompanies.length },
        membership: { plans: subscribedMembers.length, total: members.length },
        company: { plans: subscribedCompanies.length, total: companies.length },
        plansByPeriod: periods.filter(({ value }) => value > 0),
        plansByTemplate: sumPlans(subscriptions, () => 1),
        plansByVolume: sumPlans(subscriptions, ({ planPeriod, planPrice = 0, planWithAddonsPrice = planPrice }) =>
          getPriceRoundedToCurrencyFraction(
            planWithAddonsPrice / getMonths(planPeriod ?? ''),
            context.organization.currencyCode,
          ),
        ),
      };
    },
  },

  support: {
    overview: (context) => ({
      tickets: getCurrentRecords(context, context.data.tickets).filter(
        ({ status }) => status === 'new' || status === 'inProgress',
      ).length,
    }),
    detailed: ({ days, ...context }) => {
      const tickets = getCurrentRecords(context, context.data.tickets);
      const byDay = days.groupByDay(tickets);
      const types = TICKET_TYPE_ARRAY.filter((each) => tickets.some(({ type }) => type === each));
      return {
        ticketsByStatus: createSeriesByKind(
          byDay,
          createKindChecks(TICKET_STATUS_ARRAY, ({ status }) => status),
        ),
        ticketsByType: createSeriesByKind(
          byDay,
          createKindChecks(types, ({ type }) => type),
        ),
      };
    },
  },

  visitors: {
    overview: ({ days, ...context }) => ({
      visits: getCurrentRecords(context, context.data.visits).filter(days.isInMonth).length,
      contacts: getCurrentRecords(context, context.data.visitorContacts).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...context }) => {
      const visits = getCurrentRecords(context, context.data.visits);
      return {
        visitRegistrations: days.count(visits.filter(({ visitRequestRef }) => !visitRequestRef)),
        requestsApproved: days.count(visits.filter(({ visitRequestRef }) => visitRequestRef)),
        requestsPending: days.count(getCurrentRecords(context, context.data.visitRequests)),
        requestsRejected: days.count(getCurrentRecords(context, context.data.visitRequestsRejected)),
        contacts: days.count(getCurrentRecords(context, context.data.visitorContacts)),
      };
    },
  },
};

/** Records of the location, without deleted ones. */
const getCurrentRecords = <R extends { organizationRef: string; deleteDate?: string | null }>(
  { organization }: LocationContext,
  records: R[],
) => records.filter(({ organizationRef, deleteDate }) => organizationRef === organization.id && !deleteDate);

const getMembers = (context: LocationContext) =>
  getCurrentRecords(context, context.data.memberships).filter(({ type }) => type === 'member');

const getCompanies = (context: LocationContext) => getCurrentRecords(context, context.data.companies);

/** Likes or comments on current posts. Replies to comments count as comments, but likes of comments don't count. */
function getReactions(context: LocationContext, type: ActivityReactionType) {
  const activityIds = new Set(getCurrentRecords(context, context.data.activities).map(({ id }) => id));
  return context.data.activityReactions.filter(
    (each) =>
      each.type === type &&
      activityIds.has(each.activityRef) &&
      (type === ACTIVITY_REACTION_TYPE_COMMENT || !each.parentReactionRef),
  );
}

/** Number of bookings, tickets or orders in the current month, and their total in the location's currency. */
function summarizeSales({ days, ...context }: StatisticsContext, area: SaleArea) {
  const sales: Sale[] = listSales(context, area, days.isInMonth).filter(isIncludedInTotals);
  return { count: sales.length, volume: sumMoney(sales, context.organization.currencyCode), period: days.period };
}

const createVolumeSeries = (sales: RecordsByDay<Sale>) => createMoneySeries(sales, { values: () => true });

type Invoice = ReturnType<typeof listInvoices>[number];

const invoiceStateChecks = {
  paid: ({ state }: Invoice) => state === 'paid',
  unpaid: ({ state }: Invoice) => state === 'unpaid',
  notReady: ({ state }: Invoice) => state === 'notReady',
};

const revenueSourceByGoods: Record<Goods, RevenueSource> = {
  RoomBooking: 'rooms',
  DeskBooking: 'desks',
  Event: 'events',
  Service: 'shop',
  Credits: 'credits',
  // The buyer of a plan pays for its first period, which would otherwise be on an invoice.
  Plan: 'invoices',
  Invoice: 'invoices',
};

type RevenueSourceCheck = (payment: { record: Pick<StoredMoneyTransaction, 'goods'> }) => boolean;

const revenueSourceChecks = Object.fromEntries(
  Object.values(revenueSourceByGoods).map((source): [RevenueSource, RevenueSourceCheck] => [
    source,
    ({ record }) => record.goods !== undefined && revenueSourceByGoods[record.goods] === source,
  ]),
) as Record<RevenueSource, RevenueSourceCheck>;

const isSubscribed = ({ planPeriod, planDateStart, planDateEnd }: Subscription) =>
  Boolean(planPeriod) && isOngoing(planDateStart, planDateEnd);

const isOngoing = (startDate: string | null | undefined, endDate: string | null | undefined) =>
  !(startDate && Date.parse(startDate) > Date.now()) && !(endDate && Date.parse(endDate) <= Date.now());

/** Sums up a value by plan. Takes the titles from the subscriptions, because the plan may have been deleted. */
function sumPlans(subscriptions: Subscription[], getValue: (subscription: Subscription) => number): PlanValues {
  const sum = (ofPlan: Subscription['planRef']) =>
    roundSum(subscriptions.reduce((total, each) => total + (each.planRef === ofPlan ? getValue(each) : 0), 0));
  const titles = new Map(subscriptions.map(({ planRef, planTitle }) => [planRef ?? undefined, planTitle ?? '']));
  titles.delete(undefined);
  const { named, other } = groupSmallestAsOther(
    [...titles].map(([planRef, title]) => ({ title, value: sum(planRef) })),
    MAX_PLANS,
  );
  return { custom: sum(undefined) + sum(null), plans: named, other };
}

function groupSmallestAsOther(values: NamedValue[], maxCount: number) {
  const sorted = values.filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
  return { named: sorted.slice(0, maxCount), other: sumValues(sorted.slice(maxCount)) };
}

const sumValues = (values: NamedValue[]) => roundSum(values.reduce((sum, { value }) => sum + value, 0));

const createKindChecks = <Name extends string, R>(names: readonly Name[], getName: (record: R) => Name) =>
  Object.fromEntries(names.map((name) => [name, (record: R) => getName(record) === name])) as Record<
    Name,
    (record: R) => boolean
  >;
