import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { RequestContext } from '../../access';
import { presentUser } from '../../people';

/** It carries what the benefit was called when somebody applied, whatever has become of that since. */
export const presentBenefitApplication = (
  asking: RequestContext,
  application: BenefitApplication,
): BenefitApplication => ({
  ...application,
  user: presentUser(asking, application.userRef),
});
