import type { Benefit } from './benefit';
import type { User } from './user';

/** Somebody's wish to use a benefit. */
export interface BenefitApplication {
  id: string;
  /** Counts the applications, for people to name one. */
  number: number;
  benefitRef: string;
  benefit?: Partial<Benefit>;
  userRef: string;
  user?: User;
  membershipRef?: string;
  organizationRef: string;
  comment?: string;
  createDate: string;
}
