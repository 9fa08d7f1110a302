import type { Company } from './company';
import type { User } from './user';

/** A request to join a location or a company, or a company's invitation. */
export interface MembershipRequest {
  id: string;
  organizationRef: string;
  companyRef?: string | null;
  userRef: string;
  comment?: string;
  createDate?: string;
  user?: User;
  /** The user who wants to join, or the member who has invited them. */
  userCreator?: User;
  company?: Partial<Company>;
}
