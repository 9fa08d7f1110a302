import { type AndroidNativeProps, DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { coverPage } from '@/platform/backKey';
import { isClock24Hour } from '@/platform/clock';
import { dialogTimeZone, fromDate, fromTime, toDate, toTime } from './dates';
import type { Dialogs } from './types';

const pick = (mode: 'date' | 'time', picker: AndroidNativeProps) =>
  new Promise<Date | undefined>((resolve) => {
    const uncover = coverPage(() => DateTimePickerAndroid.dismiss(mode));
    const end = (picked?: Date) => {
      uncover();
      resolve(picked);
    };
    DateTimePickerAndroid.open({
      ...dialogTimeZone,
      ...picker,
      mode,
      onValueChange: (_event, value) => end(value),
      onDismiss: () => end(),
      onError: () => end(),
    });
  });

export const showDateDialog: Dialogs['showDateDialog'] = async ({ date, minimumDate, maximumDate }) => {
  const picked = await pick('date', {
    value: toDate(date),
    minimumDate: minimumDate && toDate(minimumDate),
    maximumDate: maximumDate && toDate(maximumDate),
  });
  return picked && fromDate(picked);
};

export const showTimeDialog: Dialogs['showTimeDialog'] = async ({ time }) => {
  const picked = await pick('time', { value: toTime(time), is24Hour: isClock24Hour() });
  return picked && fromTime(picked);
};
