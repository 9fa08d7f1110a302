import { EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY } from '@/data/api/exceptions';
import { PLAN_PERIODS_ARRAY, type Plan } from '@/data/records/plan';
import { type Asking, findOrganization, isAdministrator } from '../../access';
import type { Area } from '../../api';
import { keepPlainLocationRecords } from '../../locationRecords';
import { findRecord, pickFields } from '../../records';
import { Refusal } from '../../refusal';

const editableFields = [
  'title',
  'description',
  'price',
  'credits',
  'dayPasses',
  'discountRoomBooking',
  'discountDeskBooking',
  'discountEvent',
  'discountService',
  'discountCredits',
  'selfSignupEnabled',
  'kisiGroupRef',
  'saltoksAccessGroupRef',
] as const satisfies readonly (keyof Plan)[];

const GONE = 'EXCEPTION_PLAN_NOT_FOUND';

/** Plans that people can't buy themselves are between them and the administrators. */
const isPlanVisible = (asking: Asking, { organizationRef, selfSignupEnabled }: Plan) =>
  selfSignupEnabled || isAdministrator(asking, organizationRef);

/** What a location sells memberships by. */
export const calls: Area = (api) => {
  keepPlainLocationRecords<Plan>(api, '/plans/v1.0', {
    name: 'plan',
    getRecords: ({ plans }) => plans,
    goneType: GONE,
    read: (sent, _data, stored) => ({
      ...pickFields(sent, editableFields),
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

  api.open.get('/plans/v1.0/:planId', (call) => {
    const visible = call.data.plans.filter((plan) => isPlanVisible(call, plan));
    return { plan: findRecord(visible, call.parameters.planId, GONE) };
  });
};

function readPeriod(sent: unknown) {
  const period = PLAN_PERIODS_ARRAY.find((each) => each === sent);
  if (!period) throw new Refusal(EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY, 'Choose a period.');
  return period;
}
