import { useIntl } from 'react-intl';
import { addDays, countDaysBetween, type DateObject } from '@/data/dates/dates';
import { DatePicker } from './DatePicker';

interface DateRange {
  fromDate: DateObject;
  toDate: DateObject;
}

interface DateRangePickerProps extends DateRange {
  onChange: (range: DateRange) => void;
}

/**
 * Start and end date. If the user picks a start after the end, the end moves to a month after the start, and vice
 * versa.
 */
export function DateRangePicker({ fromDate, toDate, onChange }: DateRangePickerProps) {
  const intl = useIntl();
  return (
    <>
      <DatePicker
        label={intl.formatMessage({ defaultMessage: 'Start Date' })}
        date={fromDate}
        onChange={(from) =>
          onChange({ fromDate: from, toDate: countDaysBetween(from, toDate) < 0 ? addMonths(from, 1) : toDate })
        }
      />
      <DatePicker
        label={intl.formatMessage({ defaultMessage: 'End Date' })}
        date={toDate}
        onChange={(to) =>
          onChange({ fromDate: countDaysBetween(fromDate, to) < 0 ? addMonths(to, -1) : fromDate, toDate: to })
        }
      />
    </>
  );
}

/** If the new month is too short for the day, returns a day in the month after it. */
const addMonths = (date: DateObject, months: number) => addDays({ ...date, month: date.month + months }, 0);
