import { EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY } from '@/data/api/exceptions';
import { coveredFields } from '@/data/records/goods';
import { PLAN_PERIODS_ARRAY, type Plan } from '@/data/records/plan';
import { findOrganization } from '../../access';
import type { Area } from '../../api';
import { type Checks, isCount, isPercent, isSwitch, isText, isTitle, orNull, readFields } from '../../fields';
import { keepPlainLocationRecords } from '../../locationRecords';
import { Refusal } from '../../refusal';
import { findVisiblePlan, isPlanVisible, PLAN_GONE } from './access';
import { purchasePlan, quotePlan } from './purchase';

const checks: Checks<Plan> = {
  title: isTitle,
  description: isText,
  price: isCount,
  credits: isCount,
  dayPasses: isCount,
  ...coveredFields((goods) => [`discount${goods}`, isPercent]),
  selfSignupEnabled: isSwitch,
  kisiGroupRef: orNull(isCount),
  saltoksAccessGroupRef: isText,
};

/** What a location sells memberships by. */
export const calls: Area = (api) => {
  keepPlainLocationRecords<Plan>(api, '/plans/v1.0', {
    name: 'plan',
    getRecords: ({ plans }) => plans,
    goneType: PLAN_GONE,
    read: (sent, _data, stored) => ({
      ...readFields(sent, checks),
      period: stored.period ?? readPeriod(sent.period),
    }),
    present: (_asking, plan) => plan,
  });

  api.open.get('/plans/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      plans: call.data.plans.filter((plan) => plan.organizationRef === organization.id && isPlanVisible(call, plan)),
    };
  });

  api.open.get('/plans/v1.0/:planId', (call) => ({ plan: findVisiblePlan(call, call.parameters.planId) }));

  api.get('/plans/v1.0/:planId/payment_methods', quotePlan);
  api.post('/plans/v1.0/:planId/purchase', purchasePlan);
};

function readPeriod(sent: unknown) {
  const period = PLAN_PERIODS_ARRAY.find((each) => each === sent);
  if (!period) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  return period;
}
