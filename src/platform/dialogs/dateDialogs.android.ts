import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { isClock24Hour } from '@/platform/clock';
import { dialogTimeZone, fromDate, fromTime, toDate, toTime } from './dates';
import type { Dialogs } from './types';

export const showDateDialog: Dialogs['showDateDialog'] = ({ date, minimumDate, maximumDate }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      ...dialogTimeZone,
      mode: 'date',
      value: toDate(date),
      minimumDate: minimumDate && toDate(minimumDate),
      maximumDate: maximumDate && toDate(maximumDate),
      onValueChange: (_event, value) => resolve(fromDate(value)),
      onDismiss: () => resolve(undefined),
    });
  });

export const showTimeDialog: Dialogs['showTimeDialog'] = ({ time }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      ...dialogTimeZone,
      mode: 'time',
      value: toTime(time),
      is24Hour: isClock24Hour(),
      onValueChange: (_event, value) => resolve(fromTime(value)),
      onDismiss: () => resolve(undefined),
    });
  });
