import type { Company } from './company';
import type { User } from './user';

/** Somebody's wish to join a location or a company, or a company's invitation. */
export interface MembershipRequest {
  id: string;
  organizationRef: string;
  companyRef?: string | null;
  userRef: string;
  comment?: string;
  createDate?: string;
  user?: User;
  /** The person themself, or the company's member who invited them. */
  userCreator?: User;
  company?: Partial<Company>;
}
