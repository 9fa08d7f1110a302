/** How to reach somebody who left these details at the door. */
export interface VisitorContact {
  id: string;
  organizationRef: string;
  createDate: string;
  date?: string;
  visitorName: string;
  visitorSurname?: string;
  visitorEmail: string;
  visitorPhoneNumber?: string;
}
