import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { isClock24Hour } from '@/platform/clock';
import { fromDate, toDate } from './dates';
import type { Dialogs } from './types';

export const showDateDialog: Dialogs['showDateDialog'] = ({ date, minimumDate, maximumDate }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      mode: 'date',
      value: toDate(date),
      minimumDate: minimumDate && toDate(minimumDate),
      maximumDate: maximumDate && toDate(maximumDate),
      onValueChange: (_event, value) => resolve(fromDate(value)),
      onDismiss: () => resolve(undefined),
    });
  });

export const showTimeDialog: Dialogs['showTimeDialog'] = ({ time: { hour, minute } }) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      mode: 'time',
      value: new Date(2000, 0, 1, hour, minute),
      is24Hour: isClock24Hour(),
      onValueChange: (_event, value) => resolve({ hour: value.getHours(), minute: value.getMinutes() }),
      onDismiss: () => resolve(undefined),
    });
  });
