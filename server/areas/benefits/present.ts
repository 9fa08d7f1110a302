import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { Asking } from '../../access';
import { presentUser } from '../../people';

/** It carries what the benefit was called when somebody applied, whatever has become of that since. */
export const presentBenefitApplication = (asking: Asking, application: BenefitApplication): BenefitApplication => ({
  ...application,
  user: presentUser(asking, application.userRef),
});
