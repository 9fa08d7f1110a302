import { isEmailEmptyOrValid } from '@/data/helpers/validation';
import { BOOKING_PERIOD_ARRAY } from '@/data/records/bookingPeriod';
import type { Organization } from '@/data/records/organization';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY } from '@/data/records/roomBookForFree';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { LocaleKeys } from '@/i18n/locales';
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
import { readObject } from '../../records';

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

/** How they run it. */
const settingsChecks: Checks<Organization> = {
  communityVisibilityType: isLevelForMembers,
  visitorsVisibilityType: isLevelForMembers,
  supportVisibilityType: isLevel,
  streamVisibilityType: isLevel,
  streamPostPermissionType: isLevel,
  streamCommentsVisibilityType: isLevel,
  streamCommentPermissionType: isLevel,
  locale: isOneOf(Object.values(LocaleKeys)),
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

/** Every feature has a switch, some of them more. */
export const getSettingsChecks = (sent: unknown): Checks<Organization> => ({
  ...Object.fromEntries(
    Object.keys(readObject(sent))
      .filter((name) => name.endsWith('Enabled'))
      .map((name) => [name, isSwitch]),
  ),
  ...settingsChecks,
});
