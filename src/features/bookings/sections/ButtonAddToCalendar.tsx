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
  /** The calendar event. Its location is the address of the current `organization`. */
  entry: Omit<CalendarEvent, 'days' | 'location' | 'url'>;
  /** Path of the booking in the app. */
  href: string;
  eventName: string;
}

/** Closes the dialog and adds the booking to the device's calendar, with a link back to the app. */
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
