import type { Organization } from './organization';
import type { User } from './user';

/** A visit to a member, registered in advance. */
export interface Visit {
  id: string;
  organizationRef: string;
  organization?: Partial<Organization>;
  date: string;
  createDate?: string;
  /** Code that the visitor enters on the visitor display to check in. */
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
