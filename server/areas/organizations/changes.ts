import { EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS } from '@/data/api/exceptions';
import { isEmailEmptyOrValid, isStringFilled } from '@/data/helpers/validation';
import { BOOKING_PERIOD_ARRAY } from '@/data/records/bookingPeriod';
import type { Organization } from '@/data/records/organization';
import { ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY } from '@/data/records/roomBookForFree';
import { VISIBILITY_TYPE_PUBLIC, VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { LocaleKeys } from '@/i18n/locales';
import { Refusal } from '../../refusal';

type Check = (value: unknown) => boolean;

const isText: Check = (value) => value === null || typeof value === 'string';
const isSwitch: Check = (value) => typeof value === 'boolean';
const isCount: Check = (value) => typeof value === 'number' && value >= 0;
const isTime: Check = (value) => typeof value === 'string' && /^\d{1,2}:\d{1,2}(:\d{1,2})?$/.test(value);
const isOneOf =
  (choices: readonly unknown[]): Check =>
  (value) =>
    choices.includes(value);
const isListOf =
  (isItem: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(isItem);
const isLevel = isOneOf(VISIBILITY_TYPES_ARRAY);
const isLevelForMembers: Check = (value) => value !== VISIBILITY_TYPE_PUBLIC && isLevel(value);
const isDay: Check = (value) => typeof value === 'string' && /^\d\d-\d\d$/.test(value);
const isObject: Check = (value) => typeof value === 'object' && value !== null;

function isTimeZone(value: unknown) {
  try {
    return typeof value === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone: value }));
  } catch {
    return false;
  }
}

type Checks = Partial<Record<string, Check>>;
type FindCheck = (name: string) => Check | undefined;

/** What administrators tell everybody about their location, and the values that fit. */
const informationChecks: Checks = {
  title: (value) => typeof value === 'string' && isStringFilled(value),
  address: isText,
  description: isText,
  media: isListOf(isObject),
  phoneNumber: isText,
  email: (value) => value === null || (typeof value === 'string' && isEmailEmptyOrValid(value)),
  link: isText,
  wifiSSID: isText,
  wifiPassword: isText,
  policyDetails: isText,
} satisfies { [Field in keyof Organization]?: Check };

/** How they run it. */
const settingsChecks: Checks = {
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
} satisfies { [Field in keyof Organization]?: Check };

export const findInformationCheck: FindCheck = (name) =>
  Object.hasOwn(informationChecks, name) ? informationChecks[name] : undefined;

export const findSettingsCheck: FindCheck = (name) => {
  if (Object.hasOwn(settingsChecks, name)) return settingsChecks[name];
  return name.endsWith('Enabled') ? isSwitch : undefined;
};

/** Of what an administrator sends, all that may be changed. One value that doesn't fit refuses the rest. */
export function readChanges(sent: Record<string, unknown>, findCheck: FindCheck): Partial<Organization> {
  const changes = Object.entries(sent).filter(([name]) => findCheck(name));
  for (const [name, value] of changes)
    if (!findCheck(name)?.(value))
      throw new Refusal(EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS, `The value of "${name}" doesn't fit.`);
  return Object.fromEntries(changes);
}
