import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_PERMISSION_CALENDAR_DENIED } from '@/data/api/exceptions';
import { getDateObjectFromInTimezone, getLastWholeDay, type Instant } from '@/data/dates/timeZones';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { addToCalendar } from '@/platform/calendar';
import type { CalendarEvent } from '@/platform/calendar/types';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';

interface ButtonAddToCalendarProps {
  /** It takes place at the location around. */
  entry: Omit<CalendarEvent, 'days' | 'location' | 'url'>;
  /** Where the app shows what was booked. */
  href: string;
  /** For analytics. */
  eventName: string;
}

/** Leaves the dialog for the person's own calendar, with a link back to what was booked. */
export function ButtonAddToCalendar({ entry, href, eventName }: ButtonAddToCalendarProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const domain = useSelectorNetworkDomain();
  const close = useCloseScreen();

  const add = async () => {
    trackAmplitudeEvent(eventName, { organizationId: organization.id });
    close();
    const { address: location, timezoneId } = organization;
    const lastDay = getLastWholeDay({ ...entry, timezoneId });
    const getDay = (date: Instant) => getDateObjectFromInTimezone({ date, timezoneId });
    const days = lastDay ? { first: getDay(entry.startDate), last: getDay(lastDay) } : undefined;
    const isAllowed = await addToCalendar({ ...entry, days, location, url: domain + href });
    if (!isAllowed) alertError(getAlertErrorOptions({ type: EXCEPTION_PERMISSION_CALENDAR_DENIED }, intl));
  };

  return (
    <ButtonBigWrapper>
      <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Add to calendar' })} onTap={add} />
    </ButtonBigWrapper>
  );
}
