import type { Benefit } from './benefit';
import type { User } from './user';

/** A user's application for a benefit. */
export interface BenefitApplication {
  id: string;
  /** Sequential number, to refer to the application. */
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
