import { getPriceRoundedToCurrencyFraction, roundSum } from '@/data/money/prices';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import {
  ACTIVITY_REACTION_TYPE_COMMENT,
  ACTIVITY_REACTION_TYPE_LIKE,
  type ActivityReactionType,
} from '@/data/records/activityReaction';
import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, type DeskType } from '@/data/records/desk';
import type {
  DetailedFigures,
  FigureArea,
  NamedValue,
  OverviewFigures,
  PaymentSource,
  PlanValues,
} from '@/data/records/figures';
import type { Goods } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { TICKET_STATUS_ARRAY, TICKET_TYPE_ARRAY } from '@/data/records/ticket';
import { getMonths } from '@/features/plans/rules/addPeriods';
import { findCompaniesAssignedDuring } from '../../resources';
import type { MoneyMovement } from '../transactions/data';
import type { ByDay, Days } from './days';
import {
  isCounted,
  type LocationContext,
  listBilledPayments,
  listInvoices,
  listPayments,
  listSales,
  type Sale,
  type SaleArea,
  saleKinds,
} from './ledger';
import { createMoneySeries, createMoneySeriesIn, createSeriesByKind, sumMoney } from './series';

/** As many as the charts have colours for, with "Other" and, for plans, "Custom". */
const MAX_COMPANIES = 6;
const MAX_PLANS = 5;

/** Day passes pay for desks alone, and only what is booked can be paid outside the app. */
const { dayPasses, ...roomSaleKinds } = saleKinds;
const { externalPayment, ...otherSaleKinds } = roomSaleKinds;

/** What an area counts: the records of one location, by the days there. */
export interface FigureContext extends LocationContext {
  days: Days;
}

type Figures = {
  [Area in FigureArea]: {
    overview: (counted: FigureContext) => OverviewFigures[Area];
  } & (Area extends keyof DetailedFigures
    ? { detailed: (counted: FigureContext) => DetailedFigures[Area] }
    : { detailed?: undefined });
};

export const figures: Figures = {
  benefits: {
    overview: ({ days, ...counted }) => ({
      applications: getCurrentRecords(counted, counted.data.benefitApplications).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...counted }) => ({
      applications: days.count(getCurrentRecords(counted, counted.data.benefitApplications)),
    }),
  },

  community: {
    overview: (counted) => ({ users: getMembers(counted).length, companies: getCompanies(counted).length }),
    detailed: (counted) => {
      const members = getMembers(counted);
      const companies = getCompanies(counted).map(({ id, title }) => ({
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
    overview: (counted) => {
      const { count: bookings, ...money } = summarizeSales(counted, 'desks');
      return { bookings, ...money };
    },
    detailed: ({ days, ...counted }) => {
      const types = new Map(counted.data.desks.map(({ id, type }) => [id, type]));
      const isAtDesk =
        (deskType: DeskType) =>
        ({ record }: { record: { deskRef: string } }) =>
          types.get(record.deskRef) === deskType;
      const kinds = {
        hotDesks: isAtDesk(DESK_TYPE_HOT_DESK),
        dedicatedDesks: isAtDesk(DESK_TYPE_DEDICATED_DESK),
        offices: isAtDesk(DESK_TYPE_OFFICE),
      };
      const bookings = days.sort(listSales(counted, 'desks', days.isShown).filter(isCounted));
      return {
        bookingsByDeskType: createSeriesByKind(bookings, kinds),
        volumeByDeskType: createMoneySeries(bookings, kinds),
        bookingsByPaymentType: createSeriesByKind(bookings, saleKinds),
        volume: countVolume(bookings),
      };
    },
  },

  events: {
    overview: (counted) => {
      const { count: attendees, ...money } = summarizeSales(counted, 'events');
      return { attendees, ...money };
    },
    detailed: ({ days, ...counted }) => {
      const tickets = days.sort(listSales(counted, 'events', days.isShown).filter(isCounted));
      return { ticketsByPaymentType: createSeriesByKind(tickets, otherSaleKinds), volume: countVolume(tickets) };
    },
  },

  feed: {
    overview: ({ days, ...counted }) => ({
      activities: getCurrentRecords(counted, counted.data.activities).filter(days.isInMonth).length,
      likes: getReactions(counted, ACTIVITY_REACTION_TYPE_LIKE).filter(days.isInMonth).length,
      comments: getReactions(counted, ACTIVITY_REACTION_TYPE_COMMENT).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...counted }) => ({
      activities: days.count(getCurrentRecords(counted, counted.data.activities)),
      likes: days.count(getReactions(counted, ACTIVITY_REACTION_TYPE_LIKE)),
      comments: days.count(getReactions(counted, ACTIVITY_REACTION_TYPE_COMMENT)),
    }),
  },

  invoices: {
    overview: ({ days, ...counted }) => {
      const invoices = listInvoices(counted).filter(days.isInMonth);
      return {
        paid: invoices.filter(invoiceKinds.paid).length,
        unpaid: invoices.filter(invoiceKinds.unpaid).length,
        notReady: invoices.filter(invoiceKinds.notReady).length,
        period: days.period,
      };
    },
    detailed: ({ days, ...counted }) => {
      const invoices = days.sort(listInvoices(counted));
      return {
        quantity: createSeriesByKind(invoices, invoiceKinds),
        volume: createMoneySeriesIn(invoices, invoiceKinds, counted.organization.currencyCode),
      };
    },
  },

  occupancy: {
    overview: (counted) => {
      const resources = [
        ...getCurrentRecords(counted, counted.data.rooms),
        ...getCurrentRecords(counted, counted.data.desks),
      ];
      const held = resources.filter(
        (resource) => findCompaniesAssignedDuring(counted.data, resource, Date.now()).length > 0,
      );
      return { occupancy: resources.length > 0 ? (100 * held.length) / resources.length : 0 };
    },
  },

  payments: {
    overview: ({ days, ...counted }) => ({
      volume: sumMoney(listBilledPayments(counted).filter(days.isInMonth), counted.organization.currencyCode),
      period: days.period,
    }),
    detailed: ({ days, ...counted }) => {
      const payments = listPayments(counted);
      return {
        quantity: createSeriesByKind(days.sort(payments.filter(({ money }) => money.amount > 0)), paymentSources),
        volume: createMoneySeries(days.sort(payments), paymentSources),
      };
    },
  },

  rooms: {
    overview: (counted) => {
      const { count: bookings, ...money } = summarizeSales(counted, 'rooms');
      return { bookings, ...money };
    },
    detailed: ({ days, ...counted }) => {
      const bookings = days.sort(listSales(counted, 'rooms', days.isShown).filter(isCounted));
      return {
        bookingsByPaymentType: createSeriesByKind(bookings, roomSaleKinds),
        volume: countVolume(bookings),
      };
    },
  },

  shop: {
    overview: (counted) => {
      const { count: orders, ...money } = summarizeSales(counted, 'shop');
      return { orders, ...money };
    },
    detailed: ({ days, ...counted }) => {
      const orders = days.sort(listSales(counted, 'shop', days.isShown).filter(isCounted));
      return { ordersByPaymentType: createSeriesByKind(orders, otherSaleKinds), volume: countVolume(orders) };
    },
  },

  subscriptions: {
    overview: (counted) => ({
      active: [...getMembers(counted), ...getCompanies(counted)].filter(isSubscribed).length,
    }),
    detailed: (counted) => {
      const [members, companies] = [getMembers(counted), getCompanies(counted)];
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
            counted.organization.currencyCode,
          ),
        ),
      };
    },
  },

  support: {
    overview: (counted) => ({
      tickets: getCurrentRecords(counted, counted.data.tickets).filter(
        ({ status }) => status === 'new' || status === 'inProgress',
      ).length,
    }),
    detailed: ({ days, ...counted }) => {
      const tickets = getCurrentRecords(counted, counted.data.tickets);
      const byDay = days.sort(tickets);
      const types = TICKET_TYPE_ARRAY.filter((each) => tickets.some(({ type }) => type === each));
      return {
        ticketsByStatus: createSeriesByKind(
          byDay,
          createKinds(TICKET_STATUS_ARRAY, ({ status }) => status),
        ),
        ticketsByType: createSeriesByKind(
          byDay,
          createKinds(types, ({ type }) => type),
        ),
      };
    },
  },

  visitors: {
    overview: ({ days, ...counted }) => ({
      visits: getCurrentRecords(counted, counted.data.visits).filter(days.isInMonth).length,
      contacts: getCurrentRecords(counted, counted.data.visitorContacts).filter(days.isInMonth).length,
      period: days.period,
    }),
    detailed: ({ days, ...counted }) => {
      const visits = getCurrentRecords(counted, counted.data.visits);
      return {
        visitRegistrations: days.count(visits.filter(({ visitRequestRef }) => !visitRequestRef)),
        requestsApproved: days.count(visits.filter(({ visitRequestRef }) => visitRequestRef)),
        requestsPending: days.count(getCurrentRecords(counted, counted.data.visitRequests)),
        requestsRejected: days.count(getCurrentRecords(counted, counted.data.visitRequestsRejected)),
        contacts: days.count(getCurrentRecords(counted, counted.data.visitorContacts)),
      };
    },
  },
};

/** The location's own, without those that were deleted. */
const getCurrentRecords = <R extends { organizationRef: string; deleteDate?: string | null }>(
  { organization }: LocationContext,
  records: R[],
) => records.filter(({ organizationRef, deleteDate }) => organizationRef === organization.id && !deleteDate);

const getMembers = (here: LocationContext) =>
  getCurrentRecords(here, here.data.memberships).filter(({ type }) => type === 'member');

const getCompanies = (here: LocationContext) => getCurrentRecords(here, here.data.companies);

/** Those to the posts themselves; comments may answer each other, but likes of comments don't count. */
function getReactions(here: LocationContext, type: ActivityReactionType) {
  const activityIds = new Set(getCurrentRecords(here, here.data.activities).map(({ id }) => id));
  return here.data.activityReactions.filter(
    (each) =>
      each.type === type &&
      activityIds.has(each.activityRef) &&
      (type === ACTIVITY_REACTION_TYPE_COMMENT || !each.parentReactionRef),
  );
}

/** Bookings, tickets or orders of the current month, and the money for them in the location's currency. */
function summarizeSales({ days, ...counted }: FigureContext, area: SaleArea) {
  const sales: Sale[] = listSales(counted, area, days.isInMonth).filter(isCounted);
  return { count: sales.length, volume: sumMoney(sales, counted.organization.currencyCode), period: days.period };
}

const countVolume = (sales: ByDay<Sale>) => createMoneySeries(sales, { values: () => true });

type Invoice = ReturnType<typeof listInvoices>[number];

const invoiceKinds = {
  paid: ({ state }: Invoice) => state === 'paid',
  unpaid: ({ state }: Invoice) => state === 'unpaid',
  notReady: ({ state }: Invoice) => state === 'notReady',
};

const sourceByGoods: Record<Goods, PaymentSource> = {
  RoomBooking: 'rooms',
  DeskBooking: 'desks',
  Event: 'events',
  Service: 'shop',
  Credits: 'credits',
  // Whoever buys a plan pays its first invoice at once.
  Plan: 'invoices',
  Invoice: 'invoices',
};

type IsFromSource = (payment: { record: Pick<MoneyMovement, 'goods'> }) => boolean;

const paymentSources = Object.fromEntries(
  Object.values(sourceByGoods).map((source): [PaymentSource, IsFromSource] => [
    source,
    ({ record }) => record.goods !== undefined && sourceByGoods[record.goods] === source,
  ]),
) as Record<PaymentSource, IsFromSource>;

const isSubscribed = ({ planPeriod, planDateStart, planDateEnd }: Subscription) =>
  Boolean(planPeriod) && isOngoing(planDateStart, planDateEnd);

const isOngoing = (startDate: string | null | undefined, endDate: string | null | undefined) =>
  !(startDate && Date.parse(startDate) > Date.now()) && !(endDate && Date.parse(endDate) <= Date.now());

/** Adds subscriptions up by the plan that they were taken from. The plan itself may be gone. */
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

function groupSmallestAsOther(values: NamedValue[], most: number) {
  const sorted = values.filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
  return { named: sorted.slice(0, most), other: sumValues(sorted.slice(most)) };
}

const sumValues = (values: NamedValue[]) => roundSum(values.reduce((sum, { value }) => sum + value, 0));

const createKinds = <Name extends string, R>(names: readonly Name[], getName: (record: R) => Name) =>
  Object.fromEntries(names.map((name) => [name, (record: R) => getName(record) === name])) as Record<
    Name,
    (record: R) => boolean
  >;
