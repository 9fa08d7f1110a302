import type { IntlShape } from 'react-intl';
import { getDoorAccessFormValues, getDoorAccessGroups } from '@/data/access/doorAccess';
import { isPriceValid, isStringFilled } from '@/data/forms/validation';
import { createPlanGoodsFields } from '@/data/records/goods';
import type { Organization } from '@/data/records/organization';
import { MONTH, type Plan, type PlanPeriod } from '@/data/records/plan';
import { parseNumberFromString } from '@/data/texts/numbers';

/** Returns the form values that plans and subscriptions have in common. */
export const getTermValues = (plan: Partial<Plan>) => ({
  // Fields that are hidden at this location need a valid value, too.
  price: String(plan.price ?? 0),
  credits: String(plan.credits ?? 0),
  dayPasses: String(plan.dayPasses ?? 0),
  ...createPlanGoodsFields((goods) => [`discount${goods}`, plan[`discount${goods}`] ?? 0]),
  ...getDoorAccessFormValues(plan),
});

/** In the order in which the form focuses the first invalid field. */
export const termValidators = { price: isPriceValid, credits: isPriceValid, dayPasses: isPriceValid };

/** Returns the initial values of the form: those of the plan, or the defaults for a new plan. */
export const getPlanValues = (plan?: Plan) => ({
  title: plan?.title ?? '',
  period: plan?.period ?? (MONTH as PlanPeriod),
  description: plan?.description ?? '',
  selfSignupEnabled: !plan || Boolean(plan.selfSignupEnabled),
  ...getTermValues(plan ?? {}),
});

export type PlanValues = ReturnType<typeof getPlanValues>;

export const planValidators = { title: isStringFilled, ...termValidators };

/** Returns the reason why users can't sign up for a plan, or undefined if they can. */
export function getSignUpUnavailableReason(
  intl: IntlShape,
  organization: Organization,
  isPayableOnline: boolean,
): string | undefined {
  if (!organization.chargeCardEnabled)
    return intl.formatMessage({
      defaultMessage: 'The plan is not available for sign-up because invoicing is disabled in this location.',
    });
  if (isPayableOnline) return undefined;
  return intl.formatMessage({
    defaultMessage:
      'The plan is not available for sign-up because no payment gateway is enabled for invoices in this location.',
  });
}

/** Converts the form values to the plan that is saved. */
export function getPlanToSave(
  { kisiGroup, saltoksAccessGroup, ...values }: PlanValues,
  { organization, plan }: { organization: Organization; plan?: Plan },
): Partial<Plan> {
  return {
    organizationRef: organization.id,
    ...plan,
    ...values,
    price: parseNumberFromString(values.price),
    credits: parseNumberFromString(values.credits),
    dayPasses: parseNumberFromString(values.dayPasses),
    ...getDoorAccessGroups({ kisiGroup, saltoksAccessGroup }, organization),
  };
}
