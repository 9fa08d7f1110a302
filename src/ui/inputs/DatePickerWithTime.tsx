import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { getDateFromDateObject, getDateTimeObjectInTimezone } from '@/data/dates/timeZones';
import { showDateDialog, showTimeDialog } from '@/platform/dialogs';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';

interface DatePickerWithTimeProps extends Pick<ButtonFullProps, 'iconLeftNameAndroid' | 'isDisabled'> {
  /** Milliseconds since the epoch. */
  date: number;
  label: string;
  /** Time zone in which the date is shown and picked, instead of the device's. */
  timezoneId: string;
  onChange?: (date: number) => void;
}

/**
 * Row with a date and time. Opens the system's date dialog, then its time dialog. Cancelling either keeps the old
 * value.
 */
export function DatePickerWithTime({ date, label, timezoneId, onChange, ...row }: DatePickerWithTimeProps) {
  const intl = useIntl();

  const choose = async () => {
    const shown = getDateTimeObjectInTimezone({ date, timezoneId });
    const day = await showDateDialog({ date: shown });
    const time = day && (await showTimeDialog({ time: shown }));
    if (time) onChange?.(getDateFromDateObject({ date: { ...day, ...time }, timezoneId }));
  };

  return (
    <ButtonFullAndroid
      {...row}
      label={label}
      value={formatDate(intl, date, getDateTimeConfig(timezoneId))}
      onTap={choose}
    />
  );
}
