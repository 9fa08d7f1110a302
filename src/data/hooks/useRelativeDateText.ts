import { useIntl } from 'react-intl';
import { formatTimeRelativeOrDate, getNowOrLater } from '@/data/dates/dateFormats';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useAppSelector } from '@/data/store/hooks';
import { useClock } from './useClock';

/** Formats the date of a list item: as relative time, such as "2 hours ago", or as the date at its location. */
export function useRelativeDateText(date: string | undefined, organizationRef: string): string | undefined {
  const intl = useIntl();
  const timezoneId = useAppSelector((state) => selectOrganizationById(state, organizationRef)?.timezoneId);
  // `useClock` rounds down to the minute, so a new item would seem to be in the future.
  return useClock((now) => date && formatTimeRelativeOrDate(intl, date, getNowOrLater(date, now), timezoneId));
}
