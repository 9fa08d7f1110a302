import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import { createPlanGoodsFields } from '@/data/records/goods';
import type { Organization } from '@/data/records/organization';
import { MONTH, type Plan, type PlanPeriod } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getTermValues } from './planForm';
import { getSubscriptionPeriodEndDate } from './subscriptionEnd';

/** Value of `planRef` for terms that don't belong to a plan. */
export const CUSTOM_PLAN = '';

/** Returns the discounts of a subscription, with the field names of a plan. */
export const getDiscounts = (subscription: Subscription) =>
  createPlanGoodsFields((goods) => [`discount${goods}`, subscription[`planDiscount${goods}`] ?? 0]);

/** Returns the form values that a subscription shares with its plan. */
const getPlanTermValues = (subscription: Subscription) => ({
  planRef: subscription.planRef ?? CUSTOM_PLAN,
  planTitle: subscription.planTitle ?? '',
  planPeriod: (subscription.planPeriod ?? MONTH) as PlanPeriod,
  ...getTermValues({
    price: subscription.planPrice,
    credits: subscription.planCredits ?? 0,
    dayPasses: subscription.planDayPasses,
    ...getDiscounts(subscription),
    kisiGroupRef: subscription.kisiGroupRef,
    saltoksAccessGroupRef: subscription.saltoksAccessGroupRef,
  }),
});

/** Returns the initial values of the form: the terms of the subscription, or the defaults for a new one. */
export const getSubscriptionValues = (subscription: Subscription, now: number) => ({
  ...getPlanTermValues(subscription),
  /** Period of a custom plan. Kept while the user selects other plans. */
  customPeriod: (subscription.planPeriod ?? MONTH) as PlanPeriod,
  start: subscription.planDateStart ? Date.parse(subscription.planDateStart) : now,
  end: subscription.planDateEnd ? Date.parse(subscription.planDateEnd) : undefined,
  planAddons: subscription.planAddons ?? [],
  rooms: subscription.rooms ?? [],
  desks: subscription.desks ?? [],
  ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, subscription[`bill${goods}Enabled`] ?? false]),
});

export type SubscriptionValues = ReturnType<typeof getSubscriptionValues>;

/** Returns the plans of a subscription: the one for the next period, and the current one if it is different. */
export function getCurrentAndNextPlan(subscription: Subscription) {
  if (!subscription.planPeriod) return [];
  const [agreed, current] = [getPlanTermValues(subscription), getPlanTermValues(getCurrentTerms(subscription))];
  return current.planRef === agreed.planRef ? [agreed] : [agreed, current];
}

/**
 * Titles of the plans that can be selected for a subscription, by id. The subscription's own plans keep their title,
 * even if they were renamed or deleted.
 */
export function getPlanTitles(plans: Plan[], subscription: Subscription): Map<string, string> {
  const titles = new Map(plans.map(({ id, title }) => [id, title]));
  for (const { planRef, planTitle } of getCurrentAndNextPlan(subscription))
    if (planRef !== CUSTOM_PLAN) titles.set(planRef, planTitle || (titles.get(planRef) ?? ''));
  return titles;
}

interface PlanChoice {
  plans: Plan[];
  subscription: Subscription;
  customPeriod: PlanPeriod;
}

/**
 * Returns the form values that change when the user selects a plan: its terms are copied, and can be edited afterwards.
 * A plan that the subscriber already has keeps the terms of the subscription.
 */
export function applyPlan(
  planRef: string,
  { plans, subscription, customPeriod }: PlanChoice,
): Partial<SubscriptionValues> {
  const [agreed, current] = getCurrentAndNextPlan(subscription);
  if (agreed?.planRef === planRef) return agreed;
  const plan = plans.find(({ id }) => id === planRef);
  // Access to doors has already changed to that of the next plan, so take it from the plan itself.
  if (current?.planRef === planRef) return { ...current, ...(plan && getDoorAccessFormValues(plan)) };
  return plan
    ? { ...getTermValues(plan), planRef, planPeriod: plan.period }
    : { planRef: CUSTOM_PLAN, planPeriod: customPeriod };
}

/**
 * Returns the dates after the user has changed the start or the end. An end before the start is replaced by the end of
 * the first period.
 */
export function applyDates(
  dates: Partial<Pick<SubscriptionValues, 'start' | 'end'>>,
  values: SubscriptionValues,
  timezoneId: string,
): Pick<SubscriptionValues, 'start' | 'end'> {
  const { end, planPeriod, start } = { ...values, ...dates };
  const isOver = end !== undefined && end <= start;
  return { start, end: isOver ? getSubscriptionPeriodEndDate({ dateStartMsec: start, planPeriod, timezoneId }) : end };
}

/**
 * Returns the initial end date when the user turns off renewal: the end of the current period, or else of the first
 * one.
 */
export function getDefaultEndDate(
  { planDateStart, planIntervalDateEnd, planIntervalDateStart }: Subscription,
  { planPeriod, start }: SubscriptionValues,
  timezoneId: string,
): number {
  if (planIntervalDateStart && planIntervalDateEnd) return Date.parse(planIntervalDateEnd);
  const dateStartMsec = planDateStart ? Date.parse(planDateStart) : start;
  return getSubscriptionPeriodEndDate({ dateStartMsec, planPeriod, timezoneId });
}

interface SubscriptionToSaveOptions {
  /** Whether the subscription is new. Without a plan, the request then includes the billing period. */
  isNew: boolean;
  /** Subscriptions of companies also have rooms and desks. */
  isOfCompany: boolean;
  organization: Organization;
}

/** Converts the form values to the terms that are sent to the server. */
export function getSubscriptionToSave(
  values: SubscriptionValues,
  { isNew, isOfCompany, organization }: SubscriptionToSaveOptions,
): Subscription {
  const { desks, end, planPeriod, planRef, rooms, start } = values;
  return {
    ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, values[`bill${goods}Enabled`]]),
    ...createPlanGoodsFields((goods) => [`planDiscount${goods}`, values[`discount${goods}`]]),
    planAddons: values.planAddons,
    planCredits: parseNumberFromString(values.credits),
    planDayPasses: parseNumberFromString(values.dayPasses),
    planPrice: parseNumberFromString(values.price),
    planDateStart: new Date(start).toISOString(),
    planDateEnd: end === undefined ? undefined : new Date(end).toISOString(),
    planRef: planRef || null,
    planTitle: values.planTitle,
    ...(isNew && !planRef && { planPeriod }),
    ...(isOfCompany && { desks, rooms }),
    ...getDoorAccessGroups(values, organization),
  };
}
