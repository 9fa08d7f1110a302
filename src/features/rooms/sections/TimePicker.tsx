import { PickerDropdownAndroid } from '@/ui/inputs/PickerDropdownAndroid';
import { getListOfTimePoints } from '../rules/bookingTimes';

interface TimePickerProps {
  label: string;
  /** Timestamps in milliseconds. */
  date: number;
  minimumTime: number;
  maximumTime: number;
  minuteInterval?: number;
  format: (date: number) => string;
  isDisabled?: boolean;
  onChange: (date: number) => void;
}

/**
 * Dropdown with the times of a day. Always includes the selected time, even if it is between two steps or out of range.
 */
export function TimePicker({
  label,
  date,
  minimumTime,
  maximumTime,
  minuteInterval = 15,
  format,
  isDisabled,
  onChange,
}: TimePickerProps) {
  const points = getListOfTimePoints({
    minuteInterval,
    timestampMin: minimumTime,
    timestampMax: maximumTime,
    timestampSelected: date,
  });
  return (
    <PickerDropdownAndroid
      label={label}
      isDisabled={isDisabled}
      items={points.map((point) => ({ key: point, value: String(point), label: format(point) }))}
      selected={String(date)}
      onChange={(value) => onChange(Number(value))}
    />
  );
}
