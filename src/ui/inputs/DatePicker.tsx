import { useIntl } from 'react-intl';
import { type DateObject, getUtcFromDateObject } from '@/data/dates/dates';
import { showDateDialog } from '@/platform/dialogs';
import { ButtonFullAndroid, type ButtonFullProps } from '@/ui/rows/ButtonFullAndroid';

interface DatePickerProps extends Pick<ButtonFullProps, 'iconLeftNameAndroid' | 'isDisabled'> {
  date: DateObject;
  label: string;
  onChange?: (date: DateObject) => void;
  minimumDate?: DateObject;
  maximumDate?: DateObject;
}

/** Row with a date. Opens the system's date dialog when tapped. */
export function DatePicker({ date, label, onChange, minimumDate, maximumDate, ...row }: DatePickerProps) {
  const intl = useIntl();

  const choose = async () => {
    const picked = await showDateDialog({ date, minimumDate, maximumDate });
    if (picked) onChange?.(picked);
  };

  return (
    <ButtonFullAndroid
      {...row}
      label={label}
      value={intl.formatDate(getUtcFromDateObject(date), {
        timeZone: 'UTC',
        year: 'numeric',
        month: 'numeric',
        day: 'numeric',
      })}
      onTap={choose}
    />
  );
}
