import {
  BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
  BENEFIT_APPLICATION_TYPE_BY_EMAIL,
  BENEFIT_APPLY_BUTTON_TYPE_GET,
  type Benefit,
} from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import { createClock } from '../../data/clock';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH } from '../../data/lists';
import { getUserRef } from '../../data/people';
import { drawThing } from '../../data/pictures';

interface BenefitsData {
  benefitCategories: BenefitCategory[];
  benefits: Benefit[];
  benefitApplications: BenefitApplication[];
}
declare module '../../data/data' {
  interface Data extends BenefitsData {}
}

const organizationRef = 'harbor-pier';

const offers: [string, string, string][] = [
  ['Sailing Lessons', '20 % off the first course', 'Leave the desk for a morning.'],
  ['The Quay Gym', 'First month free', 'Five minutes on foot.'],
  ['Tax Advice', 'A free first hour', 'For founders and freelancers.'],
  ['Northern Rail Card', 'A quarter off every trip', 'For all who commute.'],
];

export function createData(addPicture: AddPicture): BenefitsData {
  const at = createClock('Europe/Berlin');
  const benefitCategories = [{ id: 'after-work', organizationRef, title: 'After Work', createDate: at(-300) }];
  const benefits: Benefit[] = offers.map(([title, subtitle, description], index) => {
    const id = `benefit-${index + 1}`;
    return {
      id,
      organizationRef,
      benefitCategoryRef: 'after-work',
      title,
      subtitle,
      description,
      locale: 'en',
      coverUrl: addPicture(id, drawThing(index + 2)),
      imageKey: id,
      isFeatured: index < 2,
      visibilityType: 'members',
      applicationType: BENEFIT_APPLICATION_TYPE_BY_EMAIL,
      allowanceType: BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
      applyButtonType: BENEFIT_APPLY_BUTTON_TYPE_GET,
      createDate: at(-300),
    };
  });
  const benefitApplications: BenefitApplication[] = [];
  for (let index = 0; index < HISTORY_LENGTH; index += 1)
    benefitApplications.push({
      id: `benefit-application-${index + 1}`,
      number: HISTORY_LENGTH - index,
      benefitRef: `benefit-${(index % benefits.length) + 1}`,
      userRef: getUserRef('ben'),
      membershipRef: '3',
      organizationRef,
      comment: index % 3 === 0 ? 'For two, please.' : '',
      createDate: at(-2 - index * 9, 10),
    });
  return { benefitCategories, benefits, benefitApplications };
}
