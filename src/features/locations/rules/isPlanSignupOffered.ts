import type { Organization } from '@/data/records/organization';

/** Whether new users can select a plan of the location and pay for it. */
export const isPlanSignupOffered = ({ chargeCardEnabled, planSelfSignupAvailable }: Organization) =>
  chargeCardEnabled === true && planSelfSignupAvailable === true;
