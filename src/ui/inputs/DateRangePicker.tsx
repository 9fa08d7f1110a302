import { useIntl } from 'react-intl';
import { addDays, type DateObject, getDaysBetween } from '@/data/helpers/dates';
import { DatePicker } from './DatePicker';

interface DateRange {
  fromDate: DateObject;
  toDate: DateObject;
}

interface DateRangePickerProps extends DateRange {
  onChange: (range: DateRange) => void;
}

/** Two days; the one that is not picked moves out of the way when they come to stand the wrong way round. */
export function DateRangePicker({ fromDate, toDate, onChange }: DateRangePickerProps) {
  const intl = useIntl();
  return (
    <>
      <DatePicker
        label={intl.formatMessage({ defaultMessage: 'Start Date' })}
        date={fromDate}
        onChange={(from) =>
          onChange({ fromDate: from, toDate: getDaysBetween(from, toDate) < 0 ? moveMonth(from, 1) : toDate })
        }
      />
      <DatePicker
        label={intl.formatMessage({ defaultMessage: 'End Date' })}
        date={toDate}
        onChange={(to) =>
          onChange({ fromDate: getDaysBetween(fromDate, to) < 0 ? moveMonth(to, -1) : fromDate, toDate: to })
        }
      />
    </>
  );
}

/** A day that the other month lacks carries over into the month after it. */
const moveMonth = (date: DateObject, months: number) => addDays({ ...date, month: date.month + months }, 0);
