import type { User } from './user';

export const TICKET_STATUS_NEW = 'new';
export const TICKET_STATUS_IN_PROGRESS = 'inProgress';
export const TICKET_STATUS_SOLVED = 'solved';
export const TICKET_STATUS_CLOSED = 'closed';

/** In the order of the select options. */
export const TICKET_STATUS_ARRAY = [
  TICKET_STATUS_NEW,
  TICKET_STATUS_IN_PROGRESS,
  TICKET_STATUS_SOLVED,
  TICKET_STATUS_CLOSED,
] as const;

export type TicketStatusType = (typeof TICKET_STATUS_ARRAY)[number];

export const TICKET_TYPE_ACCESS = 'access';
export const TICKET_TYPE_ACCOUNT_AND_BILLING = 'accountAndBilling';
export const TICKET_TYPE_BOOKINGS = 'bookings';
export const TICKET_TYPE_CLEANING = 'cleaning';
export const TICKET_TYPE_DISCRIMINATION_AND_HARASSMENT = 'discriminationAndHarassment';
export const TICKET_TYPE_INTERNET = 'internet';
export const TICKET_TYPE_MAIL_AND_PACKAGES = 'mailAndPackages';
export const TICKET_TYPE_NOISE_AND_ACOUSTICS = 'noiseAndAcoustics';
export const TICKET_TYPE_OFFENSIVE_OR_OBJECTIONABLE_CONTENT = 'offensiveOrObjectionableContent';
export const TICKET_TYPE_PRINTING = 'printing';
export const TICKET_TYPE_REPAIR_AND_MAINTENANCE = 'repairAndMaintenance';
export const TICKET_TYPE_TEMPERATURE_AND_VENTILATION = 'temperatureAndVentilation';
export const TICKET_TYPE_WEBSITE_AND_APP = 'websiteAndApp';
export const TICKET_TYPE_OTHER = 'other';

/** In the order of the select options, in all languages. */
export const TICKET_TYPE_ARRAY = [
  TICKET_TYPE_ACCESS,
  TICKET_TYPE_ACCOUNT_AND_BILLING,
  TICKET_TYPE_BOOKINGS,
  TICKET_TYPE_CLEANING,
  TICKET_TYPE_DISCRIMINATION_AND_HARASSMENT,
  TICKET_TYPE_INTERNET,
  TICKET_TYPE_MAIL_AND_PACKAGES,
  TICKET_TYPE_NOISE_AND_ACOUSTICS,
  TICKET_TYPE_OFFENSIVE_OR_OBJECTIONABLE_CONTENT,
  TICKET_TYPE_PRINTING,
  TICKET_TYPE_REPAIR_AND_MAINTENANCE,
  TICKET_TYPE_TEMPERATURE_AND_VENTILATION,
  TICKET_TYPE_WEBSITE_AND_APP,
  TICKET_TYPE_OTHER,
] as const;

export type TicketType = (typeof TICKET_TYPE_ARRAY)[number];

/** A support ticket for the administrators of a location. */
export interface Ticket {
  id: string;
  /** Sequential number, to refer to the ticket. */
  number: number;
  organizationRef: string;
  description: string;
  status: TicketStatusType;
  type: TicketType;
  userRefRequester: string;
  userRequester?: User;
  userRefAssignee?: string | null;
  userAssignee?: User | null;
  createDate: string;
  updateDate: string;
}
