import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { describeEventChange, getChangeNotice } from '../rules/eventChange';
import type { EventValues } from '../rules/eventForm';

/** Returns a notice if the form changes the time or location of an event that other users attend. */
export function useEventChangeNotice(event: Event | undefined, { endDate, location, startDate }: EventValues) {
  const intl = useIntl();
  const now = useNow();
  const { userRef } = useOrganizationContext();
  const others = useSelectorEventUsers(event?.id).filter((eventUser) => eventUser.userRef !== userRef);
  return (
    event && getChangeNotice(intl, describeEventChange({ ...event, endDate, location, startDate }, event, now), others)
  );
}
