import {
  EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED,
  EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY,
  EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID,
} from '@/data/api/exceptions';
import { addDays, addMonths } from '@/data/helpers/dates';
import { getDateFromDateObject, getDateTimeObjectInTimezone } from '@/data/helpers/timeZones';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { PLAN_PERIODS_ARRAY, type PlanPeriod } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { pickFields, readObject } from '../../records';
import { Refusal } from '../../refusal';
import { assignResources } from '../../resources';
import { createId } from '../../secrets';
import { findCompany } from '../companies/calls';
import { presentCompany } from '../companies/present';
import { findMembership } from '../memberships/calls';
import { presentMembership } from '../memberships/present';

const termFields = [
  'planRef',
  'planTitle',
  'planPrice',
  'planAddons',
  'planDateStart',
  'planDateEnd',
  'planDiscountCredits',
  'planDiscountDeskBooking',
  'planDiscountEvent',
  'planDiscountRoomBooking',
  'planDiscountService',
  'billCreditsEnabled',
  'billDeskBookingEnabled',
  'billEventEnabled',
  'billRoomBookingEnabled',
  'billServiceEnabled',
  'kisiGroupRef',
  'saltoksAccessGroupRef',
  'rooms',
  'desks',
] as const satisfies readonly (keyof Subscription)[];

/** The plans that administrators give to companies and members. */
export const calls: Area = ({ post, put, delete: remove }) => {
  post('/companies/v1.1/:companyId/plan/assign', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    assign(call, company);
    return { company: presentCompany(call, company) };
  });
  put('/companies/v1.2/:companyId/plan', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    update(call, company, call.body.company);
    return { company: presentCompany(call, company) };
  });
  remove('/companies/v1.0/:companyId/plan', (call) => cancel(call, findCompany(call, call.parameters.companyId)));

  post('/memberships/v1.3/:membershipId/plan/assign', (call) => {
    const membership = findMembership(call);
    assign(call, membership);
    return { membership: presentMembership(call, membership) };
  });
  put('/memberships/v1.4/:membershipId/plan', (call) => {
    const membership = findMembership(call);
    update(call, membership, call.body.membership);
    return { membership: presentMembership(call, membership) };
  });
  remove('/memberships/v1.2/:membershipId/plan', (call) => cancel(call, findMembership(call)));
};

function assign(call: Call, subscriber: Company | Membership) {
  const { data, body } = call;
  allowAdministrator(call, subscriber.organizationRef);
  if (subscriber.planPeriod)
    throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED, 'There is a subscription already.');

  const plan = data.plans.find(({ id }) => id === body.planRef);
  const period = plan?.period ?? PLAN_PERIODS_ARRAY.find((each) => each === body.planPeriod);
  if (!period) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');

  const { planCreditsAmount: planCredits, planDayPassesAmount: planDayPasses } = body;
  setTerms(call, subscriber, { ...body, planCredits, planDayPasses, ...(plan && { planTitle: plan.title }) }, period);
  subscriber.subscriptionRef = createId();
}

function update(call: Call, subscriber: Company | Membership, sent: unknown) {
  allowAdministrator(call, subscriber.organizationRef);
  const period = PLAN_PERIODS_ARRAY.find((each) => each === subscriber.planPeriod);
  if (!period) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'There is no subscription.');
  // A renewal without end is sent by leaving the end out.
  setTerms(call, subscriber, { planDateEnd: null, ...readObject(sent) }, period);
}

function setTerms(call: Call, subscriber: Company | Membership, sent: Record<string, unknown>, period: PlanPeriod) {
  const terms = pickFields<Subscription>(sent, [...termFields, 'planCredits', 'planDayPasses']);
  const { planDateStart, planDateEnd, planPrice = 0, planAddons = [] } = terms;
  if (planDateEnd && Date.parse(planDateEnd) <= Date.now())
    throw new Refusal(EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID, 'The subscription would be over already.');

  const { timezoneId } = findOrganization(call, subscriber.organizationRef);
  const start = planDateStart ? Date.parse(planDateStart) : Date.now();
  const interval = findCurrentInterval(start, period, timezoneId);
  const isLast = planDateEnd && Date.parse(planDateEnd) <= interval.end;
  Object.assign(subscriber, terms, {
    planPeriod: period,
    planTimezoneId: timezoneId,
    planWithAddonsPrice: planAddons.reduce((sum, { amount }) => sum + amount, planPrice),
    planIntervalPeriod: period,
    planIntervalCredits: terms.planCredits,
    planIntervalDateStart: new Date(interval.start).toISOString(),
    planIntervalDateEnd: new Date(interval.end).toISOString(),
    planNextIntervalDateStart: isLast ? undefined : new Date(interval.end).toISOString(),
  } satisfies Subscription);
  if ('title' in subscriber) assignResources(call.data, subscriber, terms);
}

/** The billing period that runs now, or the first if the subscription is still to come. */
function findCurrentInterval(start: number, period: PlanPeriod, timezoneId: string) {
  const first = getDateTimeObjectInTimezone({ date: start, timezoneId });
  const addPeriods = (count: number) =>
    getDateFromDateObject({
      date: {
        DAY: () => addDays(first, count),
        WEEK: () => addDays(first, 7 * count),
        MONTH: () => addMonths(first, count),
        THREE_MONTHS: () => addMonths(first, 3 * count),
        SIX_MONTHS: () => addMonths(first, 6 * count),
        YEAR: () => addMonths(first, 12 * count),
      }[period](),
      timezoneId,
    });
  let count = 1;
  while (addPeriods(count) <= Date.now()) count += 1;
  return { start: addPeriods(count - 1), end: addPeriods(count) };
}

function cancel(call: Call, subscriber: Company | Membership) {
  allowAdministrator(call, subscriber.organizationRef);
  Object.assign(subscriber, {
    planPeriod: null,
    planCredits: null,
    planDateStart: null,
    planDateEnd: null,
    planIntervalCredits: undefined,
    planIntervalDateStart: undefined,
    planIntervalDateEnd: undefined,
    planIntervalPeriod: undefined,
    planNextIntervalDateStart: undefined,
  } satisfies Subscription);
  if ('title' in subscriber) assignResources(call.data, subscriber, { rooms: [], desks: [] });
}
