import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { Asking } from '../../access';
import { presentUser } from '../../people';

export function presentBenefitApplication(asking: Asking, application: BenefitApplication): BenefitApplication {
  return {
    ...application,
    user: presentUser(asking, application.userRef),
    benefit: asking.data.benefits.find(({ id }) => id === application.benefitRef),
  };
}
