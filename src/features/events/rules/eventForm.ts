import { getInitialVisibility } from '@/data/access/access';
import { HOUR } from '@/data/dates/durations';
import { getDateEndInTimezone, getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { isMaxAttendeesValid, isPriceNon0Valid, isStringFilled } from '@/data/forms/validation';
import { EVENT_APPLICATION_TYPE_BY_PURCHASE, EVENT_APPLICATION_TYPE_NONE, type Event } from '@/data/records/event';
import type { Organization } from '@/data/records/organization';
import { REFUND_THRESHOLD_NO_REFUND, REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { getPriceValidators, getPriceValues } from '@/features/payments/rules/priceFields';

/** Returns the initial values of the form: those of an event, or the defaults for a new one. */
export function getEventValues(organization: Organization, event: Event | undefined, now: number) {
  const stored = event && { ...event, priceCredits: event.creditsPrice, priceMoney: event.moneyPrice };
  return {
    title: event?.title ?? '',
    location: event?.location ?? '',
    startDate: event ? Date.parse(event.startDate) : now,
    endDate: event ? Date.parse(event.endDate) : now + HOUR,
    description: event?.description ?? '',
    hasLimitedAttendees: event?.hasLimitedAttendees ?? false,
    maxAttendees: event ? getNumberInputText(event.maxAttendees) : '10',
    isJoinable: !event || event.applicationType === EVENT_APPLICATION_TYPE_BY_PURCHASE,
    ...getPriceValues(stored, organization),
    refundThreshold: event?.refundThreshold ?? (event ? REFUND_THRESHOLD_ZERO_MINUTES : REFUND_THRESHOLD_NO_REFUND),
    confirmationEmailEnabled: event?.confirmationEmailEnabled ?? false,
    confirmationEmailTemplate: event?.confirmationEmailTemplate ?? '',
    visibilityType: getInitialVisibility(event),
  };
}

export type EventValues = ReturnType<typeof getEventValues>;

/** Validation of the visible fields. The first invalid field is focused, so the order is that of the form. */
export function getEventValidators(organization: Organization) {
  const { priceCredits, priceMoney } = getPriceValidators(organization);
  return {
    title: isStringFilled,
    maxAttendees: (maximum: string, { hasLimitedAttendees }: EventValues) =>
      !hasLimitedAttendees || isMaxAttendeesValid(maximum),
    priceMoney: (price: string, values: EventValues) => !values.isJoinable || priceMoney(price, values),
    priceCredits: (price: string, values: EventValues) => !values.isJoinable || priceCredits(price, values),
  };
}

/** Changes the start of an event. If the event would end before it starts, it now ends one hour after the new start. */
export const getValuesForStartDate = (startDate: number, { endDate }: EventValues) => ({
  startDate,
  endDate: startDate < endDate ? endDate : startDate + HOUR,
});

/**
 * Changes the end of an event. Midnight at the start of the first day means midnight at its end. If the event would
 * still end before it starts, it now starts one hour before the new end.
 */
export function getValuesForEndDate(chosen: number, { startDate }: EventValues, timezoneId: string) {
  const startDay = { dateObject: getDateObjectFromInTimezone({ date: startDate, timezoneId }), timezoneId };
  const endDate = chosen === getDateStartInTimezone(startDay) ? getDateEndInTimezone(startDay) : chosen;
  return { endDate, startDate: startDate < endDate ? startDate : endDate - HOUR };
}

/** Returns the fields that decide whether joining an event is free. */
export const getPriceSwitches = (event: Event) => ({
  ...event,
  isForSale: event.applicationType === EVENT_APPLICATION_TYPE_BY_PURCHASE,
});

/** Returns the event to save. If a hidden number field is invalid, its initial value is saved. */
export function getEventToSave(
  values: EventValues,
  photoKey: string | null | undefined,
  { initial, organization, event }: { initial: EventValues; organization: Organization; event?: Event },
): Partial<Event> {
  const { endDate, isJoinable, maxAttendees, priceCredits, priceMoney, startDate, ...fields } = values;
  const readNumber = (text: string, isValid: (text: string) => boolean, before: string) =>
    parseNumberFromString(isValid(text) ? text : before);
  return {
    organizationRef: organization.id,
    ...event,
    ...fields,
    startDate: new Date(startDate).toISOString(),
    endDate: new Date(endDate).toISOString(),
    applicationType: isJoinable ? EVENT_APPLICATION_TYPE_BY_PURCHASE : EVENT_APPLICATION_TYPE_NONE,
    maxAttendees: readNumber(maxAttendees, isMaxAttendeesValid, initial.maxAttendees),
    creditsPrice: readNumber(priceCredits, isPriceNon0Valid, initial.priceCredits),
    moneyPrice: readNumber(priceMoney, isPriceNon0Valid, initial.priceMoney),
    // For an existing event, null removes the image.
    imageKey: photoKey ?? (event ? null : undefined),
  };
}
