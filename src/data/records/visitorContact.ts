/** Contact details that a visitor has left on the visitor display. */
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
