import type { Membership } from '@/data/records/membership';

/** Whether a former member has credits or day passes left, which they can still spend. */
export const hasBalanceLeft = (membership: Membership | undefined) =>
  membership?.type === 'nonmember' && Boolean(membership.creditsBalance || membership.dayPassesBalance);
