import type { HoldingCompany } from './company';
import type { Organization } from './organization';
import type { VisibilityType } from './visibility';

/** A stretch of time in which a room is taken. */
export interface RoomBusyStretch {
  startDate: string;
  endDate: string;
}

/** A bookable meeting room. Prices are for one hour, durations in minutes. */
export interface Room {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Language of the description. */
  locale?: string;
  imageKey?: string | null;
  imageUrl?: string | null;
  /** The small picture that the rows of bookings show. */
  coverUrl?: string;
  numberOfSeats?: number | null;
  visibilityType: VisibilityType;
  /** When not empty, only members of these companies may book. */
  companies?: HoldingCompany[];
  createDate?: string;
  isCreditsEnabled?: boolean;
  isMoneyEnabled?: boolean;
  priceCredits?: number;
  priceMoney?: number;
  /** What the viewer pays, worked out by the server. */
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
  /** On the copy of the display at its door: when it is taken now, or next. */
  availability?: RoomBusyStretch | null;
  /** On the copy inside a booking. */
  organization?: Pick<Organization, 'title' | 'timezoneId'>;
}
