import type { Organization } from './organization';
import type { User } from './user';

/** An announced visit to a member. */
export interface Visit {
  id: string;
  organizationRef: string;
  organization?: Partial<Organization>;
  date: string;
  createDate?: string;
  /** What the visitor types at the door to check in. */
  code: string;
  comment?: string;
  checkInDate?: string | null;
  checkOutDate?: string | null;
  userRefHost: string;
  membershipRefHost?: string;
  userHost?: User;
  userRefVisitor?: string;
  visitRequestRef?: string;
  visitorName: string;
  visitorSurname?: string;
  visitorEmail: string;
  visitorPhoneNumber?: string;
}
