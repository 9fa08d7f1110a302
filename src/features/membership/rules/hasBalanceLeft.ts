import type { Membership } from '@/data/records/membership';

/** Who has left a location may still spend what is left of their credits and day passes. */
export const hasBalanceLeft = (membership: Membership | undefined) =>
  membership?.type === 'nonmember' && Boolean(membership.creditsBalance || membership.dayPassesBalance);
