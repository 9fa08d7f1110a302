import type { Plan } from '@/data/records/plan';
import { createClock } from '../../data/clock';

interface SubscriptionsData {
  plans: Plan[];
}
declare module '../../data/data' {
  interface Data extends SubscriptionsData {}
}

const plans: [string, string, number, number, number][] = [
  ['plan-flex', 'Flex', 120, 10, 3],
  ['plan-desk', 'Own Desk', 290, 20, 0],
  ['plan-team', 'Team', 580, 40, 8],
];

export const createData = (): SubscriptionsData => ({
  plans: plans.map(([id, title, price, credits, dayPasses]) => ({
    id,
    organizationRef: 'harbor-pier',
    title,
    period: 'MONTH',
    price,
    credits,
    dayPasses,
    selfSignupEnabled: true,
    createDate: createClock('Europe/Berlin')(-380),
  })),
});
