import type { AssignedCompany } from './company';
import type { Organization } from './organization';
import type { VisibilityType } from './visibility';

export const DESK_TYPE_HOT_DESK = 'hotDesk';
export const DESK_TYPE_DEDICATED_DESK = 'dedicatedDesk';
export const DESK_TYPE_OFFICE = 'office';

/** In the order of the select options. */
export const DESK_TYPES_ARRAY = [DESK_TYPE_HOT_DESK, DESK_TYPE_DEDICATED_DESK, DESK_TYPE_OFFICE] as const;

export type DeskType = (typeof DESK_TYPES_ARRAY)[number];

/** A bookable desk or office. Prices are per seat and day. */
export interface Desk {
  id: string;
  organizationRef: string;
  title: string;
  description?: string;
  /** Language of the description. */
  locale?: string;
  type: DeskType;
  seats: number;
  visibilityType: VisibilityType;
  companies?: AssignedCompany[];
  isCreditsEnabled?: boolean;
  creditsPrice?: number;
  /** Price for the viewer, calculated by the server. */
  creditsPriceDiscounted?: number;
  isMoneyEnabled?: boolean;
  moneyPrice?: number;
  moneyPriceDiscounted?: number;
  isDayPassesEnabled?: boolean;
  imageKey?: string | null;
  imageUrl?: string;
  /** Thumbnail for lists of bookings. */
  coverUrl?: string;
  kisiGroupRef?: number | null;
  saltoksAccessGroupRef?: string | null;
  createDate?: string;
  /** Only set on the copy inside a booking. */
  organization?: Pick<Organization, 'title' | 'timezoneId'>;
}
