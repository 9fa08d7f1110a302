import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { SubscriptionValues } from './subscriptionForm';

type AssignedDesks = Pick<SubscriptionValues, 'desks' | 'end' | 'start'>;

interface OfficesWarningOptions {
  intl: IntlShape;
  /** All desks of the location. */
  desks: Desk[];
  before: AssignedDesks;
  /** Undefined if the subscription is cancelled. */
  after?: AssignedDesks;
}

/**
 * Returns a warning that company members may lose bookings if an office is no longer assigned to their company, or is
 * assigned for a shorter time. Undefined if the company keeps all offices.
 */
export function getUnassignedOfficesWarning({ intl, desks, before, after }: OfficesWarningOptions): string | undefined {
  const isShorter = !after || after.start > before.start || (after.end ?? Infinity) < (before.end ?? Infinity);
  const offices = before.desks.filter(
    ({ id }) =>
      desks.some((desk) => isSameId(desk.id, id) && desk.type === DESK_TYPE_OFFICE) &&
      (isShorter || !after.desks.some((desk) => isSameId(desk.id, id))),
  );
  return offices.length > 0
    ? intl.formatMessage(
        { defaultMessage: 'Members of the company may lose their upcoming bookings in {offices}.' },
        { offices: intl.formatList(offices.map(({ title }) => title)) },
      )
    : undefined;
}
