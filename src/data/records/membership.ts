import type { Company } from './company';
import type { Payer } from './payer';
import type { Subscription } from './subscription';
import type { User } from './user';

export const ADMIN_ROLE_TYPE = 'ADMIN_ROLE_TYPE';
export const MEMBER_ROLE_TYPE = 'MEMBER_ROLE_TYPE';
/** Marks a viewer who belongs to another location of the network; never stored, never sent. */
export const MEMBER_NETWORK_ROLE_TYPE = 'MEMBER_NETWORK_ROLE_TYPE';

export type RoleType = typeof ADMIN_ROLE_TYPE | typeof MEMBER_ROLE_TYPE | typeof MEMBER_NETWORK_ROLE_TYPE;

export const USER_COMPANY_MANAGER = 'USER_TEAM_ADMIN';
export const USER_COMPANY_MEMBER = 'USER_TEAM_MEMBER';

/** A user's tie to a location, with role, company, balances and the plan they are on. */
export interface Membership extends Payer, Subscription {
  id: string | number;
  type: 'member' | 'nonmember';
  userRef: string;
  user?: User;
  organizationRef: string;
  companyRef?: string | null;
  company?: Partial<Company>;
  companyPermission?: typeof USER_COMPANY_MANAGER | typeof USER_COMPANY_MEMBER;
  roleType?: RoleType;
  isSupportManager?: boolean;
  createDate?: string;
  /** When somebody left the location. */
  deleteDate?: string | null;
  /** False for somebody who has yet to follow the invitation. */
  isActivated?: boolean;
  /** The invitation never reached them. */
  isEmailDeliveryFailed?: boolean;
}

/** A viewer who is no member of the location, but of another one of the network. */
export type NetworkMember = { roleType: typeof MEMBER_NETWORK_ROLE_TYPE } & {
  [Field in Exclude<keyof Membership, 'roleType'>]?: undefined;
};
