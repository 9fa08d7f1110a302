import type { User } from './user';

/** A visitor's wish to see a member, made at the door. */
export interface VisitRequest {
  id: string;
  organizationRef: string;
  createDate: string;
  userRefHost: string;
  membershipRefHost?: string;
  userHost?: User;
  visitorName: string;
  visitorSurname?: string;
  visitorEmail: string;
  visitorPhoneNumber?: string;
}
