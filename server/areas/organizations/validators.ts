import { isEmailEmptyOrValid } from '@/data/forms/validation';
import { BOOKING_PERIOD_ARRAY } from '@/data/records/bookingPeriod';
import type { Organization } from '@/data/records/organization';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY } from '@/data/records/roomBookForFree';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { locales } from '@/i18n/locales';
import {
  isBoolean,
  isFilledTitle,
  isListOf,
  isNonNegativeNumber,
  isObject,
  isOneOf,
  isSingleLineText,
  isText,
  isVisibilityType,
  nullable,
  type Validator,
  type Validators,
} from '../../fields';

const isTime: Validator = (value) => typeof value === 'string' && /^([01]?\d|2[0-4]):[0-5]?\d(:[0-5]?\d)?$/.test(value);
const isNonPublicVisibility: Validator = (value) => value !== VISIBILITY_TYPE_PUBLIC && isVisibilityType(value);
const isMonthAndDay: Validator = (value) => typeof value === 'string' && /^(0\d|1[0-2])-([0-2]\d|3[01])$/.test(value);

function isTimeZone(value: unknown) {
  try {
    return typeof value === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone: value }));
  } catch {
    return false;
  }
}

/** Information about a location that administrators can edit, with a check for each value. */
export const informationValidators: Validators<Organization> = {
  title: isFilledTitle,
  address: isSingleLineText,
  description: isText,
  media: isListOf(isObject),
  phoneNumber: isSingleLineText,
  email: nullable((value) => typeof value === 'string' && isEmailEmptyOrValid(value)),
  link: isText,
  wifiSSID: isSingleLineText,
  wifiPassword: isSingleLineText,
  policyDetails: isText,
};

type FeatureFlag = Extract<keyof Organization, `${string}Enabled`>;

const createFeatureFlagValidators = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [`${name}Enabled`, isBoolean])) as Record<`${Name}Enabled`, Validator>;

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

/** Switches of all features and their options. */
const featureFlagValidators: Record<FeatureFlag, Validator> = {
  ...createFeatureFlagValidators(
    'roomBooking',
    'deskBooking',
    'stream',
    'events',
    'services',
    'benefits',
    'visitors',
    'support',
  ),
  ...createFeatureFlagValidators('credits', 'creditsDiscount', 'dayPasses', 'chargeCard', 'tax', 'invitationEmail'),
  ...createFeatureFlagValidators('visitorsCheckOut', 'visitorsLeaveContacts', 'roomBookingPublicSchedule'),
  ...createFeatureFlagValidators(...weekdays.map((day) => `roomBooking${day}` as const)),
  ...createFeatureFlagValidators(...weekdays.map((day) => `roomBookingPublic${day}` as const)),
};

/** Settings of a location that administrators can change, with a check for each value. */
export const settingsValidators: Validators<Organization> = {
  ...featureFlagValidators,
  communityVisibilityType: isNonPublicVisibility,
  visitorsVisibilityType: isNonPublicVisibility,
  supportVisibilityType: isVisibilityType,
  streamVisibilityType: isVisibilityType,
  streamPostPermissionType: isVisibilityType,
  streamCommentsVisibilityType: isVisibilityType,
  streamCommentPermissionType: isVisibilityType,
  locale: isOneOf(locales),
  timezoneId: isTimeZone,
  taxIsInclusive: isBoolean,
  taxRate: isNonNegativeNumber,
  billingAddress: isText,
  bankDetails: isText,
  billDueDays: isNonNegativeNumber,
  billingCycleAnchor: isOneOf(['any', 'day']),
  roomBookingPeriod: isOneOf(BOOKING_PERIOD_ARRAY),
  deskBookingPeriod: isOneOf(BOOKING_PERIOD_ARRAY),
  roomBookForFree: isOneOf(ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY),
  roomBookingFromTime: isTime,
  roomBookingUntilTime: isTime,
  roomBookingPublicFromTime: isTime,
  roomBookingPublicUntilTime: isTime,
  closedDays: isListOf(isMonthAndDay),
  closedDaysPublic: isListOf(isMonthAndDay),
};
