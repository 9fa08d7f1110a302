import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import { createPlanGoodsFields } from '@/data/records/goods';
import type { Organization } from '@/data/records/organization';
import { MONTH, type Plan, type PlanPeriod } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getTermValues } from './planForm';
import { getSubscriptionPeriodEndDate } from './subscriptionEnd';

/** In the place of a plan, for terms that are made to measure. */
export const CUSTOM_PLAN = '';

/** What a subscription makes cheaper, as its plan names it. */
export const getDiscounts = (subscription: Subscription) =>
  createPlanGoodsFields((goods) => [`discount${goods}`, subscription[`planDiscount${goods}`] ?? 0]);

/** What a subscription shares with the plan that it was taken from, as the form holds it. */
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

/** What the form of a subscription holds at first: the terms that somebody has, or those of a new one. */
export const getSubscriptionValues = (subscription: Subscription, now: number) => ({
  ...getPlanTermValues(subscription),
  /** Of a subscription without a plan, also while one is chosen. */
  customPeriod: (subscription.planPeriod ?? MONTH) as PlanPeriod,
  start: subscription.planDateStart ? Date.parse(subscription.planDateStart) : now,
  end: subscription.planDateEnd ? Date.parse(subscription.planDateEnd) : undefined,
  planAddons: subscription.planAddons ?? [],
  rooms: subscription.rooms ?? [],
  desks: subscription.desks ?? [],
  ...createPlanGoodsFields((goods) => [`bill${goods}Enabled`, subscription[`bill${goods}Enabled`] ?? false]),
});

export type SubscriptionValues = ReturnType<typeof getSubscriptionValues>;

/** The plans that somebody has: the one that is agreed on, and another that counts until then. */
export function getCurrentAndNextPlan(subscription: Subscription) {
  if (!subscription.planPeriod) return [];
  const [agreed, current] = [getPlanTermValues(subscription), getPlanTermValues(getCurrentTerms(subscription))];
  return current.planRef === agreed.planRef ? [agreed] : [agreed, current];
}

/** Titles of the plans that a subscription can have, by id. Its own plans keep their title if they were renamed or deleted. */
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

/** What choosing a plan changes: its terms are copied, and may be changed then. One that somebody has keeps its own. */
export function getValuesForPlan(
  planRef: string,
  { plans, subscription, customPeriod }: PlanChoice,
): Partial<SubscriptionValues> {
  const [agreed, current] = getCurrentAndNextPlan(subscription);
  if (agreed?.planRef === planRef) return agreed;
  const plan = plans.find(({ id }) => id === planRef);
  // Doors have changed at once: they come back as the plan has them.
  if (current?.planRef === planRef) return { ...current, ...(plan && getDoorAccessFormValues(plan)) };
  return plan
    ? { ...getTermValues(plan), planRef, planPeriod: plan.period }
    : { planRef: CUSTOM_PLAN, planPeriod: customPeriod };
}

/** What a new start or end changes: a subscription that would end before it starts has one period instead. */
export function getValuesForDates(
  dates: Partial<Pick<SubscriptionValues, 'start' | 'end'>>,
  values: SubscriptionValues,
  timezoneId: string,
): Pick<SubscriptionValues, 'start' | 'end'> {
  const { end, planPeriod, start } = { ...values, ...dates };
  const isOver = end !== undefined && end <= start;
  return { start, end: isOver ? getSubscriptionPeriodEndDate({ dateStartMsec: start, planPeriod, timezoneId }) : end };
}

/** When a subscription ends at first that is not to go on: with the period that runs, or else with its first. */
export function getDefaultEndDate(
  { planDateStart, planIntervalDateEnd, planIntervalDateStart }: Subscription,
  { planPeriod, start }: SubscriptionValues,
  timezoneId: string,
): number {
  if (planIntervalDateStart && planIntervalDateEnd) return Date.parse(planIntervalDateEnd);
  const dateStartMsec = planDateStart ? Date.parse(planDateStart) : start;
  return getSubscriptionPeriodEndDate({ dateStartMsec, planPeriod, timezoneId });
}

interface SavedSubscription {
  /** Without a plan it names its period, too. */
  isNew: boolean;
  /** Companies get rooms and desks with it. */
  isOfCompany: boolean;
  organization: Organization;
}

/** The terms as they are sent. */
export function getSubscriptionToSave(
  values: SubscriptionValues,
  { isNew, isOfCompany, organization }: SavedSubscription,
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
