import type { AltCurrency } from './altCurrency';
import type { AccountStatusFields } from './integrationServices';
import type { Media } from './media';

/** Features that admins can disable. */
interface Switches {
  roomBookingEnabled?: boolean;
  deskBookingEnabled?: boolean;
  streamEnabled?: boolean;
  eventsEnabled?: boolean;
  servicesEnabled?: boolean;
  benefitsEnabled?: boolean;
  visitorsEnabled?: boolean;
  supportEnabled?: boolean;
  creditsEnabled?: boolean;
  creditsDiscountEnabled?: boolean;
  dayPassesEnabled?: boolean;
  visitorsCheckOutEnabled?: boolean;
  visitorsLeaveContactsEnabled?: boolean;
  chargeCardEnabled?: boolean;
  taxEnabled?: boolean;
}

/** Roles that can see an area of the location: a `VisibilityType` each. */
interface VisibilitySettings {
  informationVisibilityType?: string;
  roomsVisibilityType?: string;
  desksVisibilityType?: string;
  membershipVisibilityType?: string;
  communityVisibilityType?: string;
  streamVisibilityType?: string;
  eventsVisibilityType?: string;
  servicesVisibilityType?: string;
  benefitsVisibilityType?: string;
  visitorsVisibilityType?: string;
  supportVisibilityType?: string;
  streamCommentsVisibilityType?: string;
  /** Roles that can write posts. */
  streamPostPermissionType?: string;
  /** Roles that can comment on posts. */
  streamCommentPermissionType?: string;
}

/** Weekdays on which the location is open, for members and for everybody else (`Public`). */
interface OpenDays {
  roomBookingSundayEnabled?: boolean;
  roomBookingMondayEnabled?: boolean;
  roomBookingTuesdayEnabled?: boolean;
  roomBookingWednesdayEnabled?: boolean;
  roomBookingThursdayEnabled?: boolean;
  roomBookingFridayEnabled?: boolean;
  roomBookingSaturdayEnabled?: boolean;
  roomBookingPublicSundayEnabled?: boolean;
  roomBookingPublicMondayEnabled?: boolean;
  roomBookingPublicTuesdayEnabled?: boolean;
  roomBookingPublicWednesdayEnabled?: boolean;
  roomBookingPublicThursdayEnabled?: boolean;
  roomBookingPublicFridayEnabled?: boolean;
  roomBookingPublicSaturdayEnabled?: boolean;
}

/** Printers that report the number of pages printed by each member. */
export const PRINTERS_INTEGRATION_SINDOH = 'PRINTERS_INTEGRATION_SINDOH';

/** A location of the network. */
export interface Organization extends Switches, VisibilitySettings, AccountStatusFields, OpenDays {
  id: string;
  networkRef?: string;
  title: string;
  /** Language of the location. */
  locale?: string;
  address?: string;
  description?: string;
  descriptionLocale?: string;
  media?: Media[];
  phoneNumber?: string;
  email?: string;
  link?: string;
  wifiSSID?: string;
  wifiPassword?: string;
  policyDetails?: string;
  timezoneId: string;
  currencyCode: string;
  altCurrencies?: AltCurrency[];
  taxIsInclusive?: boolean;
  /** In percent. */
  taxRate?: number;
  billingAddress?: string;
  bankDetails?: string;
  billDueDays?: number;
  billingCycleAnchor?: 'any' | 'day';
  /** How far ahead members can book. */
  roomBookingPeriod?: string;
  deskBookingPeriod?: string;
  roomBookForFree?: string;
  printersIntegrationType?: string;
  /** Whether new members get an email. */
  invitationEmailEnabled?: boolean;
  /** Whether guests can buy a plan to become members. */
  planSelfSignupAvailable?: boolean;
  roomBookingFromTime?: string;
  roomBookingUntilTime?: string;
  roomBookingPublicScheduleEnabled?: boolean;
  roomBookingPublicFromTime?: string;
  roomBookingPublicUntilTime?: string;
  /** Closed days as month and day, such as "12-25". */
  closedDays?: string[];
  closedDaysPublic?: string[];
}
