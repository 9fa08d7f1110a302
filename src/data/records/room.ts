import type { AssignedCompany } from './company';
import type { Organization } from './organization';
import type { VisibilityType } from './visibility';

/** A period in which the room is occupied. */
export interface RoomBusyInterval {
  startDate: string;
  endDate: string;
}

/** A bookable meeting room. Prices are per hour, durations in minutes. */
export interface Room {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Language of the description. */
  locale?: string;
  imageKey?: string | null;
  imageUrl?: string | null;
  /** Thumbnail for lists of bookings. */
  coverUrl?: string;
  numberOfSeats?: number | null;
  visibilityType: VisibilityType;
  /** If not empty, only members of these companies can book. */
  companies?: AssignedCompany[];
  createDate?: string;
  isCreditsEnabled?: boolean;
  isMoneyEnabled?: boolean;
  priceCredits?: number;
  priceMoney?: number;
  /** Price for the viewer, calculated by the server. */
  creditsPriceDiscounted?: number;
  moneyPriceDiscounted?: number;
  minimumTime: number;
  maximumTime: number;
  bookingStepMinutes: number;
  preparationMinutes?: string;
  bookingRefundThreshold?: string;
  bookingAutoReleaseEnabled?: boolean;
  bookingAutoReleaseInterval?: string;
  bookingCheckInInterval?: string;
  googleCalendarId?: string | null;
  googleSyncTwoWayEnabled?: boolean;
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
  /** Only set for the room display: the current or next occupied period. */
  availability?: RoomBusyInterval | null;
  /** Only set on the copy inside a booking. */
  organization?: Pick<Organization, 'title' | 'timezoneId'>;
}
