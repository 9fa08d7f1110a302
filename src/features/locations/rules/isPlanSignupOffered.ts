import type { Organization } from '@/data/records/organization';

/** Newcomers may choose a plan of the location themselves, and pay for it. */
export const isPlanSignupOffered = ({ chargeCardEnabled, planSelfSignupAvailable }: Organization) =>
  chargeCardEnabled === true && planSelfSignupAvailable === true;
