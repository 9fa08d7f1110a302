import {
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED,
  EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY,
  EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID,
  EXCEPTION_SUBSCRIPTION_NOT_FOUND,
} from '@/data/api/exceptions';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import type { Company } from '@/data/records/company';
import { createPlanGoodsFields } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY } from '@/data/records/plan';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { assertAdministrator, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { type BillingSchedule, listBillingPeriods } from '../../billingPeriods';
import { cancelBookingsInOffices } from '../../departures';
import {
  isBoolean,
  isListOf,
  isNonNegativeNumber,
  isObject,
  isPercent,
  isText,
  nullable,
  parseFields,
  parseSingleLineText,
  type Validators,
} from '../../fields';
import { findMembership } from '../../members';
import type { Subscriber } from '../../money/payers';
import { getBillingSchedule } from '../../money/planBilling';
import { changeSubscription, endSubscription, startSubscription } from '../../money/subscriptions';
import { findNotDeleted, parseDate, parseNumber, parseObject, parseString, pickFields } from '../../records';
import { RequestError } from '../../requestError';
import { assignResourcesToCompany } from '../../resources';
import { createId } from '../../secrets';
import { assertShownValuesUnchanged } from '../../shownValues';
import { findCompany } from '../companies/access';
import { serializeCompany } from '../companies/serialize';
import { serializeMembership } from '../memberships/serialize';
import { PLAN_NOT_FOUND } from '../plans/access';

/** Number of end dates suggested for a subscription. */
const PROPOSED_END_COUNT = 3;

const termValidators: Validators<Subscription> = {
  ...createPlanGoodsFields((goods) => [`planDiscount${goods}`, isPercent]),
  ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, isBoolean]),
  kisiGroupRef: nullable(isNonNegativeNumber),
  saltoksAccessGroupRef: isText,
};

/** Subscriptions that administrators assign to companies and members. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/subscriptions/v1.0/cycles', (call) => ({ cycles: listCycles(call) }));

  const updateCompanyResources = (call: Call, company: Company, sent: unknown) => {
    assignResourcesToCompany(
      call.data,
      company,
      parseFields<Subscription>(sent, { rooms: isListOf(isObject), desks: isListOf(isObject) }),
    );
    cancelBookingsInOffices(call, company);
    return { company: serializeCompany(call, company) };
  };

  post('/companies/v1.1/:companyId/plan/assign', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    assignPlan(call, company);
    return updateCompanyResources(call, company, call.body);
  });
  put('/companies/v1.2/:companyId/plan', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    updateSubscription(call, company, parseObject(call.body.company));
    return updateCompanyResources(call, company, call.body.company);
  });
  remove('/companies/v1.0/:companyId/plan', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    cancelSubscription(call, company);
    cancelBookingsInOffices(call, company);
  });

  post('/memberships/v1.3/:membershipId/plan/assign', (call) => {
    const membership = findMembership(call);
    assignPlan(call, membership);
    return { membership: serializeMembership(call, membership) };
  });
  put('/memberships/v1.4/:membershipId/plan', (call) => {
    const membership = findMembership(call);
    updateSubscription(call, membership, parseObject(call.body.membership));
    return { membership: serializeMembership(call, membership) };
  });
  remove('/memberships/v1.2/:membershipId/plan', (call) => cancelSubscription(call, findMembership(call)));
};

function assignPlan(call: Call, subscriber: Subscriber) {
  const { body, data } = call;
  assertAdministrator(call, subscriber.organizationRef);
  // Former members and deleted companies can't get a subscription.
  assertShownValuesUnchanged({ deleteDate: null }, subscriber);
  if (subscriber.planPeriod || subscriber.isSubscriptionPurchaseInProcess)
    throw new RequestError(EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED, 'There is a subscription already.');

  const plan = findPlanToAssign(call, subscriber, body.planRef);
  const planPeriod = plan?.period ?? PLAN_PERIODS_ARRAY.find((each) => each === body.planPeriod);
  if (!planPeriod) throw new RequestError(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  const planDateStart = parseDate(body.planDateStart) ?? new Date().toISOString();
  startSubscription(data, subscriber, {
    ...parseTerms({ ...body, planCredits: body.planCreditsAmount, planDayPasses: body.planDayPassesAmount }),
    planPeriod,
    planDateStart,
    planDateEnd: parseEnd(body.planDateEnd, planDateStart),
    planRef: plan?.id ?? null,
    planTitle: plan?.title ?? parseSingleLineText(body.planTitle),
  });
}

function updateSubscription(call: Call, subscriber: Subscriber, sent: Record<string, unknown>) {
  assertAdministrator(call, subscriber.organizationRef);
  const { planDateStart: start, planPeriod } = subscriber;
  if (!planPeriod || !start) throw new RequestError(EXCEPTION_SUBSCRIPTION_NOT_FOUND, 'There is no subscription.', 404);
  assertShownValuesUnchanged(pickFields<Subscription>(sent, ['subscriptionRef']), subscriber);
  // Reject the change if another administrator has changed the plan since the form was opened, or if a new period has
  // begun.
  assertShownValuesUnchanged(
    pickFields<Subscription>(call.body.seen, ['planIntervalDateStart', 'planRef']),
    subscriber,
  );

  const isAhead = Date.parse(start) > Date.now();
  const planDateStart = (isAhead && parseDate(sent.planDateStart)) || start;
  // The subscriber can keep a plan that was deleted since.
  const own = [subscriber, getCurrentTerms(subscriber)].find(({ planRef }) => planRef && planRef === sent.planRef);
  const plan = own ? undefined : findPlanToAssign(call, subscriber, sent.planRef, planPeriod);
  changeSubscription(call.data, subscriber, {
    ...parseTerms(sent),
    planDateStart,
    planDateEnd: parseEnd(sent.planDateEnd, planDateStart),
    planRef: own?.planRef ?? plan?.id ?? null,
    planTitle: own?.planTitle ?? plan?.title ?? parseSingleLineText(sent.planTitle),
  });
}

function cancelSubscription(call: Call, subscriber: Subscriber) {
  assertAdministrator(call, subscriber.organizationRef);
  assertShownValuesUnchanged(call.query, pickFields<Subscription>(subscriber, ['subscriptionRef']));
  endSubscription(call.data, subscriber);
}

/**
 * Finds the requested plan, if any. It must belong to the same location and, if a period is given, have that period.
 */
function findPlanToAssign({ data }: Call, { organizationRef }: Subscriber, planRef: unknown, period?: string) {
  if (!planRef) return undefined;
  const offered = data.plans.filter(
    (plan) => plan.organizationRef === organizationRef && (!period || plan.period === period),
  );
  return findNotDeleted(offered, planRef, PLAN_NOT_FOUND);
}

function parseTerms(sent: Record<string, unknown>): Subscription {
  const { planAddons, planCredits, planDayPasses, planPrice } = sent;
  return {
    ...parseFields(sent, termValidators),
    planPrice: parseAmount(planPrice),
    planCredits: parseAmount(planCredits),
    planDayPasses: parseAmount(planDayPasses),
    planAddons: (Array.isArray(planAddons) ? planAddons : []).map(parseObject).map((addon) => ({
      id: parseString(addon.id) || createId(),
      title: parseSingleLineText(addon.title),
      amount: parseAmount(addon.amount),
      createDate: parseDate(addon.createDate) ?? new Date().toISOString(),
    })),
  };
}

function parseAmount(sent: unknown) {
  const amount = parseNumber(sent ?? 0);
  if (amount === undefined || amount < 0) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'That is no amount.');
  return amount;
}

/** Parses the end date. Returns null for a subscription without an end. */
function parseEnd(sent: unknown, start: string) {
  const end = parseDate(sent);
  if (end && Date.parse(end) <= Math.max(Date.now(), Date.parse(start)))
    throw new RequestError(EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID, 'The subscription would be over already.');
  return end ?? null;
}

/** Returns the next dates at which a subscription, or one that is being created, can end without a partial period. */
function listCycles(call: Call): SubscriptionCycle[] {
  const cycles: SubscriptionCycle[] = [];
  let number = 0;
  for (const { end } of listBillingPeriods({ ...getRequestedBillingSchedule(call), end: undefined })) {
    number += 1;
    if (end > Date.now()) cycles.push({ number, endDate: new Date(end).toISOString() });
    if (cycles.length === PROPOSED_END_COUNT) break;
  }
  return cycles;
}

function getRequestedBillingSchedule(call: Call): BillingSchedule {
  const { data, query } = call;
  const startDate = parseDate(query.startDate);
  if (!startDate) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Choose a start.');
  const start = Date.parse(startDate);
  if (query.subscriptionRef) {
    const subscriber = [...data.companies, ...data.memberships].find(
      ({ planPeriod, subscriptionRef }) => planPeriod && subscriptionRef === query.subscriptionRef,
    );
    assertAdministrator(call, subscriber?.organizationRef);
    if (subscriber) return { ...getBillingSchedule(data, subscriber), start };
  }
  const { billingCycleAnchor, id, timezoneId } = findOrganization(call, query.organizationRef);
  assertAdministrator(call, id);
  const planPeriod = PLAN_PERIODS_ARRAY.find((each) => each === query.planPeriod);
  if (!planPeriod) throw new RequestError(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  return { billingCycleAnchor, planPeriod, start, timezoneId };
}
