import { defineMessages, type IntlShape } from 'react-intl';
import type { Desk } from '@/data/records/desk';
import { DESK_TYPE_DEDICATED_DESK, DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE } from '@/data/records/desk';
import type { Room } from '@/data/records/room';
import { getTimestamp } from '../dates/timeZones';
import { formatPlural } from '../texts/plurals';
import { join } from '../texts/texts';

/** What can be booked at a location. */
export type Resource = Room | Desk;

/**
 * A room or a desk as it is on a day, or at another time: with the companies that hold it for a part of that. Administrators
 * hear of those, too, that are to move in later, or have left: before and after it is open to others. Whoever asks whose it
 * is asks this first.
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

/** Where a booking takes place, with the location where the resource carries it. */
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
