import type { ComponentProps } from 'react';
import { openQuestion } from '@/platform/host/overlays';
import { DatePickerSheet } from './DatePickerSheet';
import { fromDate, fromTime, toDate, toTime } from './dates';
import type { Dialogs } from './types';

type Picker = Omit<ComponentProps<typeof DatePickerSheet>, 'onClose'>;

const pick = (picker: Picker) => openQuestion<Date>((end) => <DatePickerSheet {...picker} onClose={end} />);

export const showDateDialog: Dialogs['showDateDialog'] = async ({ date, minimumDate, maximumDate }) => {
  const picked = await pick({
    mode: 'date',
    value: toDate(date),
    minimumDate: minimumDate && toDate(minimumDate),
    maximumDate: maximumDate && toDate(maximumDate),
  });
  return picked && fromDate(picked);
};

export const showTimeDialog: Dialogs['showTimeDialog'] = async ({ time }) => {
  const picked = await pick({ mode: 'time', value: toTime(time) });
  return picked && fromTime(picked);
};
