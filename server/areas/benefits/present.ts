import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { RequestContext } from '../../access';
import { presentUser } from '../../people';

/** `benefit` keeps the title and image that the benefit had when the user applied. */
export const presentBenefitApplication = (
  context: RequestContext,
  application: BenefitApplication,
): BenefitApplication => ({
  ...application,
  user: presentUser(context, application.userRef),
});
