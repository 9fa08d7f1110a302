import type { Organization } from './organization';
import type { VisibilityType } from './visibility';

/** Members can take a ticket. */
export const EVENT_APPLICATION_TYPE_BY_PURCHASE = 'purchase';
export const EVENT_APPLICATION_TYPE_NONE = 'none';

/** An event of a location. */
export interface Event {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Language of the description. */
  locale?: string;
  /** Free text, such as "Roof terrace". */
  location?: string;
  startDate: string;
  endDate: string;
  cancelDate?: string | null;
  imageKey?: string | null;
  imageUrl?: string;
  /** Thumbnail for lists of tickets. */
  coverUrl?: string;
  visibilityType: VisibilityType;
  applicationType: typeof EVENT_APPLICATION_TYPE_BY_PURCHASE | typeof EVENT_APPLICATION_TYPE_NONE;
  isCreditsEnabled?: boolean;
  creditsPrice?: number;
  isMoneyEnabled?: boolean;
  moneyPrice?: number;
  hasLimitedAttendees?: boolean;
  maxAttendees?: number;
  attendeesCount?: number;
  /** Whether the signed-in user has a ticket. */
  isJoined?: boolean;
  refundThreshold?: string;
  confirmationEmailEnabled?: boolean;
  confirmationEmailTemplate?: string;
  /** Only set on the copy inside a ticket. */
  organization?: Partial<Organization>;
}
