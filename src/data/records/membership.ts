import type { Company } from './company';
import type { Payer } from './payer';
import type { Subscription } from './subscription';
import type { User } from './user';

export const ADMIN_ROLE_TYPE = 'ADMIN_ROLE_TYPE';
export const MEMBER_ROLE_TYPE = 'MEMBER_ROLE_TYPE';
/** Role of users who belong to another location of the network. Only used in the app, never stored or sent. */
export const MEMBER_NETWORK_ROLE_TYPE = 'MEMBER_NETWORK_ROLE_TYPE';

export type RoleType = typeof ADMIN_ROLE_TYPE | typeof MEMBER_ROLE_TYPE | typeof MEMBER_NETWORK_ROLE_TYPE;

export const USER_COMPANY_MANAGER = 'USER_TEAM_ADMIN';
export const USER_COMPANY_MEMBER = 'USER_TEAM_MEMBER';

/** A user at a location, with role, company, balances and subscription. */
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
  /** When the user left the location. */
  deleteDate?: string | null;
  /** False until the user has accepted the invitation. */
  isActivated?: boolean;
  /** Whether the invitation email could not be delivered. */
  isEmailDeliveryFailed?: boolean;
}

/** A user who belongs only to other locations of the network. */
export type NetworkMember = { roleType: typeof MEMBER_NETWORK_ROLE_TYPE } & {
  [Field in Exclude<keyof Membership, 'roleType'>]?: undefined;
};
