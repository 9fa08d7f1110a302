/*
 * Registers the endpoints for plans: managing the records, reading the visible ones, and quoting
 * or buying one. Managed writes go through `validators` plus a separate rule for the period, while
 * the two `api.open` reads apply the visibility check from `./access`. Quotes and purchases are
 * handed to the functions in `./purchase`.
 */
import { EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY } from '@/data/api/exceptions';
import { createPlanGoodsFields } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY, type Plan } from '@/data/records/plan';
import { findOrganization } from '../../access';
import type { AddAreaRoutes } from '../../api';
import {
  isBoolean,
  isFilledTitle,
  isNonNegativeNumber,
  isPercent,
  isText,
  nullable,
  parseFields,
  type Validators,
} from '../../fields';
import { addCrudRoutes } from '../../managedRecords';
import { RequestError } from '../../requestError';
import { findVisiblePlan, isPlanVisible, PLAN_NOT_FOUND } from './access';
import { purchasePlan, quotePlan } from './purchase';

/**
 * Adds one percentage discount field per kind of goods. `period` is absent because `read` below
 * handles it.
 */
const validators: Validators<Plan> = {
  title: isFilledTitle,
  description: isText,
  price: isNonNegativeNumber,
  credits: isNonNegativeNumber,
  dayPasses: isNonNegativeNumber,
  ...createPlanGoodsFields((goods) => [`discount${goods}`, isPercent]),
  selfSignupEnabled: isBoolean,
  kisiGroupRef: nullable(isNonNegativeNumber),
  saltoksAccessGroupRef: isText,
};

/** Membership plans of a location. */
export const addRoutes: AddAreaRoutes = (api) => {
  addCrudRoutes<Plan>(api, '/plans/v1.0', {
    name: 'plan',
    getRecords: ({ plans }) => plans,
    notFoundType: PLAN_NOT_FOUND,
    // A stored period always wins, so a plan's period cannot change once set, and a different
    // value sent later is ignored without an error. `period` comes after the spread so that
    // nothing parsed can replace it.
    read: (sent, _data, stored) => ({
      ...parseFields(sent, validators),
      period: stored.period ?? parsePeriod(sent.period),
    }),
    present: (_asking, plan) => plan,
  });

  api.open.get('/plans/v1.0', (call) => {
    // Resolves the location first, then filters by its id.
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      plans: call.data.plans.filter((plan) => plan.organizationRef === organization.id && isPlanVisible(call, plan)),
    };
  });

  api.open.get('/plans/v1.0/:planId', (call) => ({ plan: findVisiblePlan(call, call.parameters.planId) }));

  api.get('/plans/v1.0/:planId/payment_methods', quotePlan);
  api.post('/plans/v1.0/:planId/purchase', purchasePlan);
};

/**
 * Accepts exact matches only, without conversion. A missing or unknown value throws.
 */
function parsePeriod(sent: unknown) {
  const period = PLAN_PERIODS_ARRAY.find((each) => each === sent);
  if (!period) throw new RequestError(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  return period;
}
