import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { RequestContext } from '../../access';
import { serializeUser } from '../../people';

/** `benefit` keeps the title and image that the benefit had when the user applied. */
export const serializeBenefitApplication = (
  context: RequestContext,
  application: BenefitApplication,
): BenefitApplication => ({
  ...application,
  user: serializeUser(context, application.userRef),
});
