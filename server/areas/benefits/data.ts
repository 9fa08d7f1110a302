import {
  BENEFIT_ALLOWANCE_TYPE_ONCE,
  BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
  BENEFIT_APPLICATION_TYPE_BY_EMAIL,
  BENEFIT_APPLICATION_TYPE_NONE,
  BENEFIT_APPLY_BUTTON_TYPE_APPLY,
  BENEFIT_APPLY_BUTTON_TYPE_GET,
  BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE,
  type Benefit,
} from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { getUserRef } from '../../data/people';
import { drawProduct } from '../../data/pictures';
import { createLocalDateGetter } from '../../data/sampleDates';

interface BenefitsData {
  benefitCategories: BenefitCategory[];
  benefits: Benefit[];
  benefitApplications: BenefitApplication[];
}
declare module '../../data/data' {
  interface Data extends BenefitsData {}
}

const organizationRef = 'harbor-pier';

const categories = { 'after-work': 'After Work', business: 'For Your Business', neighbours: 'From Our Neighbors' };

const sampleBenefits: [keyof typeof categories, string, string, string, Partial<Benefit>?][] = [
  ['after-work', 'Sailing Lessons', '20 % off the first course', 'Leave the desk for a morning.'],
  [
    'after-work',
    'The Quay Gym',
    'First month free',
    'Five minutes on foot.',
    {
      allowanceType: BENEFIT_ALLOWANCE_TYPE_ONCE,
      applyButtonType: BENEFIT_APPLY_BUTTON_TYPE_APPLY,
      confirmationEmailEnabled: true,
      templateEmail: 'Your first month is free with the code QUAY-30.',
    },
  ],
  ['business', 'Tax Advice', 'A free first hour', 'For founders and freelancers.'],
  ['business', 'Northern Rail Card', 'A quarter off every trip', 'For all who commute.'],
  [
    'business',
    'Translations into Forty Languages, Checked by People Who Live There',
    'Two pages free for every member of the house, each month',
    '**Send a text in the evening, have it back in the morning.**\n\n1. Apply here\n2. Write to the address in our answer\n3. Tell them you work at the pier',
    { applyButtonType: BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE },
  ],
  [
    'after-work',
    'Café Anchor',
    'Every tenth coffee is on the house',
    'Just say where you work.',
    { applicationType: BENEFIT_APPLICATION_TYPE_NONE },
  ],
];

export function createData(addPicture: AddPicture): BenefitsData {
  const at = createLocalDateGetter('Europe/Berlin');
  const createDate = at(-300);
  const benefitCategories = Object.entries(categories).map(([id, title]) => ({
    id,
    organizationRef,
    title,
    createDate,
  }));
  const benefits: Benefit[] = sampleBenefits.map(([benefitCategoryRef, title, subtitle, description, more], index) => {
    const id = `benefit-${index + 1}`;
    return {
      id,
      organizationRef,
      benefitCategoryRef,
      title,
      subtitle,
      description,
      locale: 'en',
      coverUrl: addPicture(id, drawProduct(index + 2)),
      imageKey: id,
      isFeatured: index < 2,
      visibilityType: 'members',
      applicationType: BENEFIT_APPLICATION_TYPE_BY_EMAIL,
      allowanceType: BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
      applyButtonType: BENEFIT_APPLY_BUTTON_TYPE_GET,
      createDate,
      updateDate: at(-100 - index),
      ...more,
    };
  });
  const reusable = benefits.filter(({ allowanceType }) => allowanceType === BENEFIT_ALLOWANCE_TYPE_UNLIMITED);
  const benefitApplications = Array.from({ length: HISTORY_LENGTH }, (_, index): BenefitApplication => {
    const { id: benefitRef, title, coverUrl } = pickCyclically(reusable, index);
    return {
      id: `benefit-application-${index + 1}`,
      number: HISTORY_LENGTH - index,
      benefitRef,
      benefit: { title, coverUrl },
      userRef: getUserRef('ben'),
      membershipRef: '3',
      organizationRef,
      comment: index % 3 === 0 ? 'For two, please.' : '',
      createDate: at(-2 - index * 9, 10),
    };
  });
  return { benefitCategories, benefits, benefitApplications };
}
