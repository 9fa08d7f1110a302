import type { Plan } from '@/data/records/plan';
import { createLocalDateGetter } from '../../data/sampleDates';

interface PlansData {
  plans: Plan[];
}
declare module '../../data/data' {
  interface Data extends PlansData {}
}

const sharedPlanFields = {
  organizationRef: 'harbor-pier',
  period: 'MONTH',
  credits: 0,
  dayPasses: 0,
  selfSignupEnabled: true,
} as const;

export function createData(): PlansData {
  const at = createLocalDateGetter('Europe/Berlin');
  return {
    plans: [
      {
        ...sharedPlanFields,
        id: 'plan-flex',
        title: 'Flex',
        description: 'For those who come and go: **ten credits** for the meeting rooms, and three days at a hot desk.',
        price: 120,
        credits: 10,
        dayPasses: 3,
        discountRoomBooking: 10,
        discountEvent: 50,
        createDate: at(-380),
      },
      {
        ...sharedPlanFields,
        id: 'plan-desk',
        title: 'Own Desk',
        description:
          'A desk that stays as you left it, day and night.\n\n- a locker\n- the _quiet_ floor\n- post that is taken in for you',
        price: 290,
        credits: 20,
        discountRoomBooking: 25,
        discountDeskBooking: 100,
        discountService: 15,
        createDate: at(-380),
      },
      {
        ...sharedPlanFields,
        id: 'plan-team',
        title: 'Team',
        price: 580,
        credits: 40,
        dayPasses: 8,
        createDate: at(-380),
      },
      { ...sharedPlanFields, id: 'plan-friend', title: 'Friend of the House', price: 0, createDate: at(-90) },
      {
        ...sharedPlanFields,
        id: 'plan-founders',
        title: 'Founding Members of the Harbor, With Everything That Comes With It',
        description: 'By invitation only.',
        period: 'YEAR',
        price: 2400,
        credits: 250.5,
        selfSignupEnabled: false,
        createDate: at(-700),
      },
      {
        ...sharedPlanFields,
        id: 'plan-studio',
        organizationRef: 'old-town-studios',
        title: 'Studio Key',
        period: 'THREE_MONTHS',
        price: 450,
        createDate: at(-200),
      },
    ],
  };
}
