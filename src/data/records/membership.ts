import type { Subscription } from './subscription';
import type { User } from './user';

export const ADMIN_ROLE_TYPE = 'ADMIN_ROLE_TYPE';
export const MEMBER_ROLE_TYPE = 'MEMBER_ROLE_TYPE';
/** Marks a viewer who belongs to another location of the network; never stored, never sent. */
export const MEMBER_NETWORK_ROLE_TYPE = 'MEMBER_NETWORK_ROLE_TYPE';

export type RoleType = typeof ADMIN_ROLE_TYPE | typeof MEMBER_ROLE_TYPE | typeof MEMBER_NETWORK_ROLE_TYPE;

/** A user's tie to a location, with role, company, balances and the plan they are on. */
export interface Membership extends Subscription {
  id: string | number;
  type: 'member' | 'nonmember';
  userRef: string;
  user?: User;
  organizationRef: string;
  companyRef?: string | null;
  roleType?: RoleType;
  isSupportManager?: boolean;
  billAutoChargeFailed?: boolean;
  createDate?: string;
  creditBalance?: number;
  dayPassBalance?: number;
}
