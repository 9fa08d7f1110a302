import { useIntl } from 'react-intl';
import { formatToday, getDateWithMonthLongConfig } from '@/data/dates/dateFormats';
import { formatDuration } from '@/data/dates/durations';
import { isDateToday } from '@/data/dates/timeZones';
import { useNow } from '@/data/hooks/useClock';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { BookingLimits, BookingRange } from '../rules/bookingRange';
import { BookingTimeRange } from './BookingTimeRange';

interface SectionBookingTimeProps {
  range: BookingRange;
  limits: BookingLimits;
  room: Room;
  organization: Organization;
  onChange: (range: BookingRange) => void;
}

/** Time of a new booking. The day is the one that was tapped in the calendar. */
export function SectionBookingTime({ range, organization, ...rest }: SectionBookingTimeProps) {
  const intl = useIntl();
  const now = useNow();
  const { timezoneId } = organization;
  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Time' })}
      footer={intl.formatMessage(
        { defaultMessage: 'The selected duration is {duration}.' },
        { duration: formatDuration(intl, range.to - range.from) },
      )}
    >
      <ListItemLabelValue
        iconLeftNameAndroid="event"
        label={intl.formatMessage({ defaultMessage: 'Date' })}
        value={
          isDateToday({ date: range.from, now, timezoneId })
            ? formatToday({ intl })
            : intl.formatDate(range.from, getDateWithMonthLongConfig(timezoneId))
        }
      />
      <BookingTimeRange range={range} organization={organization} {...rest} />
    </SectionGroup>
  );
}
