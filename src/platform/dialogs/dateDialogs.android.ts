import { type AndroidNativeProps, DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { registerOverlay } from '@/platform/backButton';
import { uses24HourClock } from '@/platform/clock';
import { fromDate, fromTime, toDate, toTime, utcPickerProps } from './dates';
import type { Dialogs } from './types';

const openPicker = (mode: 'date' | 'time', picker: AndroidNativeProps) =>
  new Promise<Date | undefined>((resolve) => {
    const unregisterOverlay = registerOverlay(() => DateTimePickerAndroid.dismiss(mode));
    const end = (picked?: Date) => {
      unregisterOverlay();
      resolve(picked);
    };
    DateTimePickerAndroid.open({
      ...utcPickerProps,
      ...picker,
      mode,
      onValueChange: (_event, value) => end(value),
      onDismiss: () => end(),
      onError: () => end(),
    });
  });

export const showDateDialog: Dialogs['showDateDialog'] = async ({ date, minimumDate, maximumDate }) => {
  const picked = await openPicker('date', {
    value: toDate(date),
    minimumDate: minimumDate && toDate(minimumDate),
    maximumDate: maximumDate && toDate(maximumDate),
  });
  return picked && fromDate(picked);
};

export const showTimeDialog: Dialogs['showTimeDialog'] = async ({ time }) => {
  const picked = await openPicker('time', { value: toTime(time), is24Hour: uses24HourClock() });
  return picked && fromTime(picked);
};
