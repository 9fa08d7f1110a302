import type { AltCurrency } from './altCurrency';
import type { FollowingFields } from './integrationServices';
import type { Media } from './media';

type Weekday = 'Sunday' | 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday';

/** The areas of a location that can be switched off, and those that are shown to some viewers only. */
type Switches = {
  [Area in
    | 'roomBooking'
    | 'deskBooking'
    | 'stream'
    | 'events'
    | 'services'
    | 'benefits'
    | 'visitors'
    | 'support'
    | 'credits'
    | 'creditsDiscount'
    | 'dayPasses'
    | 'visitorsCheckOut'
    | 'visitorsLeaveContacts'
    | 'chargeCard'
    | 'tax' as `${Area}Enabled`]?: boolean;
};
type Visibilities = {
  [Area in
    | 'information'
    | 'rooms'
    | 'desks'
    | 'membership'
    | 'community'
    | 'stream'
    | 'events'
    | 'services'
    | 'benefits'
    | 'visitors'
    | 'support'
    | 'streamComments' as `${Area}VisibilityType`]?: string;
} & {
  /** Who may write posts, and comments on them. */
  [Area in 'streamPost' | 'streamComment' as `${Area}PermissionType`]?: string;
};
type OpenDays = { [Day in Weekday as `roomBooking${Day}Enabled` | `roomBookingPublic${Day}Enabled`]?: boolean };

/** The printers tell how many pages a member printed. */
export const PRINTERS_INTEGRATION_SINDOH = 'PRINTERS_INTEGRATION_SINDOH';

/** A location of the network. */
export interface Organization extends Switches, Visibilities, FollowingFields, OpenDays {
  id: string;
  networkRef?: string;
  title: string;
  /** The language of the location. */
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
  /** How far ahead members may book. */
  roomBookingPeriod?: string;
  deskBookingPeriod?: string;
  roomBookForFree?: string;
  printersIntegrationType?: string;
  /** Whoever is made a member gets a mail. */
  invitationEmailEnabled?: boolean;
  /** The location offers plans to newcomers. */
  planSelfSignupAvailable?: boolean;
  roomBookingFromTime?: string;
  roomBookingUntilTime?: string;
  roomBookingPublicScheduleEnabled?: boolean;
  roomBookingPublicFromTime?: string;
  roomBookingPublicUntilTime?: string;
  /** Month and day of each closed day, as "12-25". */
  closedDays?: string[];
  closedDaysPublic?: string[];
}
