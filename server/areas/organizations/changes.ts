import { isEmailEmptyOrValid } from '@/data/helpers/validation';
import { BOOKING_PERIOD_ARRAY } from '@/data/records/bookingPeriod';
import type { Organization } from '@/data/records/organization';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY } from '@/data/records/roomBookForFree';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { locales } from '@/i18n/locales';
import {
  type Check,
  type Checks,
  isCount,
  isLevel,
  isListOf,
  isName,
  isObject,
  isOneOf,
  isSwitch,
  isText,
  isTitle,
  orNull,
} from '../../fields';

const isTime: Check = (value) => typeof value === 'string' && /^([01]?\d|2[0-4]):[0-5]?\d(:[0-5]?\d)?$/.test(value);
const isLevelForMembers: Check = (value) => value !== VISIBILITY_TYPE_PUBLIC && isLevel(value);
const isDay: Check = (value) => typeof value === 'string' && /^(0\d|1[0-2])-([0-2]\d|3[01])$/.test(value);

function isTimeZone(value: unknown) {
  try {
    return typeof value === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone: value }));
  } catch {
    return false;
  }
}

/** What administrators tell everybody about their location, and the values that fit. */
export const informationChecks: Checks<Organization> = {
  title: isTitle,
  address: isName,
  description: isText,
  media: isListOf(isObject),
  phoneNumber: isName,
  email: orNull((value) => typeof value === 'string' && isEmailEmptyOrValid(value)),
  link: isText,
  wifiSSID: isName,
  wifiPassword: isName,
  policyDetails: isText,
};

type Switch = Extract<keyof Organization, `${string}Enabled`>;

const checkSwitches = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [`${name}Enabled`, isSwitch])) as Record<`${Name}Enabled`, Check>;

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

/** Every feature has a switch, some of them more. */
const switchChecks: Record<Switch, Check> = {
  ...checkSwitches('roomBooking', 'deskBooking', 'stream', 'events', 'services', 'benefits', 'visitors', 'support'),
  ...checkSwitches('credits', 'creditsDiscount', 'dayPasses', 'chargeCard', 'tax', 'invitationEmail'),
  ...checkSwitches('visitorsCheckOut', 'visitorsLeaveContacts', 'roomBookingPublicSchedule'),
  ...checkSwitches(...weekdays.map((day) => `roomBooking${day}` as const)),
  ...checkSwitches(...weekdays.map((day) => `roomBookingPublic${day}` as const)),
};

/** How they run it. */
export const settingsChecks: Checks<Organization> = {
  ...switchChecks,
  communityVisibilityType: isLevelForMembers,
  visitorsVisibilityType: isLevelForMembers,
  supportVisibilityType: isLevel,
  streamVisibilityType: isLevel,
  streamPostPermissionType: isLevel,
  streamCommentsVisibilityType: isLevel,
  streamCommentPermissionType: isLevel,
  locale: isOneOf(locales),
  timezoneId: isTimeZone,
  taxIsInclusive: isSwitch,
  taxRate: isCount,
  billingAddress: isText,
  bankDetails: isText,
  billDueDays: isCount,
  billingCycleAnchor: isOneOf(['any', 'day']),
  roomBookingPeriod: isOneOf(BOOKING_PERIOD_ARRAY),
  deskBookingPeriod: isOneOf(BOOKING_PERIOD_ARRAY),
  roomBookForFree: isOneOf(ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY),
  roomBookingFromTime: isTime,
  roomBookingUntilTime: isTime,
  roomBookingPublicFromTime: isTime,
  roomBookingPublicUntilTime: isTime,
  closedDays: isListOf(isDay),
  closedDaysPublic: isListOf(isDay),
};
