import {
  EXCEPTION_INVALID_PARAMS,
  EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED,
  EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY,
  EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID,
  EXCEPTION_SUBSCRIPTION_NOT_FOUND,
} from '@/data/api/exceptions';
import { getCurrentTerms } from '@/data/helpers/subscriptionTerms';
import type { Company } from '@/data/records/company';
import { coveredFields } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY } from '@/data/records/plan';
import type { Subscription, SubscriptionCycle } from '@/data/records/subscription';
import { allowAdministrator, findOrganization } from '../../access';
import type { Area, Call } from '../../api';
import { type BillingCycle, listBillingPeriods } from '../../billingPeriods';
import {
  type Checks,
  isCount,
  isListOf,
  isObject,
  isPercent,
  isSwitch,
  isText,
  orNull,
  readFields,
  readName,
} from '../../fields';
import { vacateOffices } from '../../leaving';
import { findMembership } from '../../members';
import type { Subscriber } from '../../money/payers';
import { getBillingCycle } from '../../money/planBilling';
import { changeSubscription, subscribe, unsubscribe } from '../../money/subscriptions';
import { findCurrent, pickFields, readDate, readNumber, readObject, readText } from '../../records';
import { Refusal } from '../../refusal';
import { assignResources } from '../../resources';
import { createId } from '../../secrets';
import { checkSeen } from '../../seen';
import { findCompany } from '../companies/access';
import { presentCompany } from '../companies/present';
import { presentMembership } from '../memberships/present';
import { PLAN_GONE } from '../plans/access';

/** How many ends are proposed for a subscription. */
const CYCLES_OFFERED = 3;

const termChecks: Checks<Subscription> = {
  ...coveredFields((goods) => [`planDiscount${goods}`, isPercent]),
  ...coveredFields((goods) => [`bill${goods}Enabled`, isSwitch]),
  kisiGroupRef: orNull(isCount),
  saltoksAccessGroupRef: isText,
};

/** The plans that administrators give to companies and members. */
export const calls: Area = ({ get, post, put, delete: remove }) => {
  get('/subscriptions/v1.0/cycles', (call) => ({ cycles: listCycles(call) }));

  const answerCompany = (call: Call, company: Company, sent: unknown) => {
    assignResources(
      call.data,
      company,
      readFields<Subscription>(sent, { rooms: isListOf(isObject), desks: isListOf(isObject) }),
    );
    vacateOffices(call, company);
    return { company: presentCompany(call, company) };
  };

  post('/companies/v1.1/:companyId/plan/assign', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    assign(call, company);
    return answerCompany(call, company, call.body);
  });
  put('/companies/v1.2/:companyId/plan', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    update(call, company, readObject(call.body.company));
    return answerCompany(call, company, call.body.company);
  });
  remove('/companies/v1.0/:companyId/plan', (call) => {
    const company = findCompany(call, call.parameters.companyId);
    cancel(call, company);
    vacateOffices(call, company);
  });

  post('/memberships/v1.3/:membershipId/plan/assign', (call) => {
    const membership = findMembership(call);
    assign(call, membership);
    return { membership: presentMembership(call, membership) };
  });
  put('/memberships/v1.4/:membershipId/plan', (call) => {
    const membership = findMembership(call);
    update(call, membership, readObject(call.body.membership));
    return { membership: presentMembership(call, membership) };
  });
  remove('/memberships/v1.2/:membershipId/plan', (call) => cancel(call, findMembership(call)));
};

function assign(call: Call, subscriber: Subscriber) {
  const { body, data } = call;
  allowAdministrator(call, subscriber.organizationRef);
  // Who has left is billed for nothing new.
  checkSeen({ deleteDate: null }, subscriber);
  if (subscriber.planPeriod || subscriber.isSubscriptionPurchaseInProcess)
    throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED, 'There is a subscription already.');

  const plan = findPlan(call, subscriber, body.planRef);
  const planPeriod = plan?.period ?? PLAN_PERIODS_ARRAY.find((each) => each === body.planPeriod);
  if (!planPeriod) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  const planDateStart = readDate(body.planDateStart) ?? new Date().toISOString();
  subscribe(data, subscriber, {
    ...readTerms({ ...body, planCredits: body.planCreditsAmount, planDayPasses: body.planDayPassesAmount }),
    planPeriod,
    planDateStart,
    planDateEnd: readEnd(body.planDateEnd, planDateStart),
    planRef: plan?.id ?? null,
    planTitle: plan?.title ?? readName(body.planTitle),
  });
}

function update(call: Call, subscriber: Subscriber, sent: Record<string, unknown>) {
  allowAdministrator(call, subscriber.organizationRef);
  const { planDateStart: start, planPeriod } = subscriber;
  if (!planPeriod || !start) throw new Refusal(EXCEPTION_SUBSCRIPTION_NOT_FOUND, 'There is no subscription.', 404);
  checkSeen(pickFields<Subscription>(sent, ['subscriptionRef']), subscriber);
  // Terms are agreed for one plan, and not for another that somebody else has chosen since. Nor do they wait a period longer.
  checkSeen(pickFields<Subscription>(call.body.seen, ['planIntervalDateStart', 'planRef']), subscriber);

  const isAhead = Date.parse(start) > Date.now();
  const planDateStart = (isAhead && readDate(sent.planDateStart)) || start;
  // A plan that somebody has may have left the catalogue since.
  const own = [subscriber, getCurrentTerms(subscriber)].find(({ planRef }) => planRef && planRef === sent.planRef);
  const plan = own ? undefined : findPlan(call, subscriber, sent.planRef, planPeriod);
  changeSubscription(call.data, subscriber, {
    ...readTerms(sent),
    planDateStart,
    planDateEnd: readEnd(sent.planDateEnd, planDateStart),
    planRef: own?.planRef ?? plan?.id ?? null,
    planTitle: own?.planTitle ?? plan?.title ?? readName(sent.planTitle),
  });
}

function cancel(call: Call, subscriber: Subscriber) {
  allowAdministrator(call, subscriber.organizationRef);
  checkSeen(call.query, pickFields<Subscription>(subscriber, ['subscriptionRef']));
  unsubscribe(call.data, subscriber);
}

/** The plan that is named, if any: one of the same location, and of the same period where that is settled. */
function findPlan({ data }: Call, { organizationRef }: Subscriber, planRef: unknown, period?: string) {
  if (!planRef) return undefined;
  const offered = data.plans.filter(
    (plan) => plan.organizationRef === organizationRef && (!period || plan.period === period),
  );
  return findCurrent(offered, planRef, PLAN_GONE);
}

function readTerms(sent: Record<string, unknown>): Subscription {
  const { planAddons, planCredits, planDayPasses, planPrice } = sent;
  return {
    ...readFields(sent, termChecks),
    planPrice: readAmount(planPrice),
    planCredits: readAmount(planCredits),
    planDayPasses: readAmount(planDayPasses),
    planAddons: (Array.isArray(planAddons) ? planAddons : []).map(readObject).map((addon) => ({
      id: readText(addon.id) || createId(),
      title: readName(addon.title),
      amount: readAmount(addon.amount),
      createDate: readDate(addon.createDate) ?? new Date().toISOString(),
    })),
  };
}

function readAmount(sent: unknown) {
  const amount = readNumber(sent ?? 0);
  if (amount === undefined || amount < 0) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'That is no amount.');
  return amount;
}

/** Nothing for a subscription that goes on until somebody ends it. */
function readEnd(sent: unknown, start: string) {
  const end = readDate(sent);
  if (end && Date.parse(end) <= Math.max(Date.now(), Date.parse(start)))
    throw new Refusal(EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID, 'The subscription would be over already.');
  return end ?? null;
}

/** Returns the next dates at which a subscription, or one that is being created, can end without a partial period. */
function listCycles(call: Call): SubscriptionCycle[] {
  const cycles: SubscriptionCycle[] = [];
  let number = 0;
  for (const { end } of listBillingPeriods({ ...findCycle(call), end: undefined })) {
    number += 1;
    if (end > Date.now()) cycles.push({ number, endDate: new Date(end).toISOString() });
    if (cycles.length === CYCLES_OFFERED) break;
  }
  return cycles;
}

function findCycle(call: Call): BillingCycle {
  const { data, query } = call;
  const startDate = readDate(query.startDate);
  if (!startDate) throw new Refusal(EXCEPTION_INVALID_PARAMS, 'Choose a start.');
  const start = Date.parse(startDate);
  if (query.subscriptionRef) {
    const subscriber = [...data.companies, ...data.memberships].find(
      ({ planPeriod, subscriptionRef }) => planPeriod && subscriptionRef === query.subscriptionRef,
    );
    allowAdministrator(call, subscriber?.organizationRef);
    if (subscriber) return { ...getBillingCycle(data, subscriber), start };
  }
  const { billingCycleAnchor, id, timezoneId } = findOrganization(call, query.organizationRef);
  allowAdministrator(call, id);
  const planPeriod = PLAN_PERIODS_ARRAY.find((each) => each === query.planPeriod);
  if (!planPeriod) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  return { billingCycleAnchor, planPeriod, start, timezoneId };
}
