import type { User } from './user';

/** A request of a visitor without an appointment to see a member, made on the visitor display. */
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
