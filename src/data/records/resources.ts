import { defineMessages, type IntlShape } from 'react-intl';
import type { Desk } from '@/data/records/desk';
import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE } from '@/data/records/desk';
import type { Room } from '@/data/records/room';
import { getTimestamp } from '../dates/timeZones';
import { formatPlural } from '../texts/plurals';
import { join } from '../texts/texts';

/** A record that members can book. */
export type Resource = Room | Desk;

/**
 * Returns a room or desk with only the companies to which it is assigned in a time interval. Admins also receive
 * companies whose assignment starts later or has ended. Call this before checking whether the resource is assigned.
 */
export const withCompaniesAssignedDuring = <Held extends Pick<Resource, 'companies'>>(
  resource: Held,
  from: number,
  until: number,
): Held => ({
  ...resource,
  companies: resource.companies?.filter(({ subscription: { startDate, endDate } = {} }) => {
    const [start, end] = [startDate, endDate].map((date) => date && getTimestamp(date));
    return !(start && start >= until) && !(end && end <= from);
  }),
});

/** Formats the title of a room or desk, prefixed with its location if the record contains one. */
export function displayResourceLocation(
  resource: Partial<Pick<Resource, 'title' | 'organization'>> | undefined,
): string | undefined {
  return join([resource?.organization?.title, resource?.title], ', ') || undefined;
}

export function getDeskTypeLabel(intl: IntlShape, type: string): string | undefined {
  switch (type) {
    case DESK_TYPE_HOT_DESK:
      return intl.formatMessage({ defaultMessage: 'Hot Desk' });
    case DESK_TYPE_DEDICATED_DESK:
      return intl.formatMessage({ defaultMessage: 'Dedicated Desk' });
    case DESK_TYPE_OFFICE:
      return intl.formatMessage({ defaultMessage: 'Office' });
  }
}

export function getDeskTypeDescription(intl: IntlShape, type: string): string | undefined {
  if (type !== DESK_TYPE_OFFICE) return undefined;
  return intl.formatMessage({
    defaultMessage: "Company members can book this desk only if it's assigned to the company.",
  });
}

const seatPluralForms = defineMessages({
  one: { id: 'seat-one', defaultMessage: 'seat' },
  few: { id: 'seats-few', defaultMessage: 'seats' },
  other: { id: 'seats-other', defaultMessage: 'seats' },
});

export const displaySeatsLabel = ({ intl, seats }: { intl: IntlShape; seats: number }) =>
  `${seats} ${formatPlural(intl, seats, seatPluralForms)}`;
