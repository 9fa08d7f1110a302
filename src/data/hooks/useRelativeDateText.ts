import { useIntl } from 'react-intl';
import { formatTimeRelativeOrDate, getNowOrLater } from '@/data/dates/dateFormats';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useAppSelector } from '@/data/store/hooks';
import { useClock } from './useClock';

/** When something took place, for its row in a list: how long ago, or on which day at its location. */
export function useRelativeDateText(date: string | undefined, organizationRef: string): string | undefined {
  const intl = useIntl();
  const timezoneId = useAppSelector((state) => selectOrganizationById(state, organizationRef)?.timezoneId);
  // The clock moves on once a minute: what has just happened must not seem to lie ahead.
  return useClock((now) => date && formatTimeRelativeOrDate(intl, date, getNowOrLater(date, now), timezoneId));
}
