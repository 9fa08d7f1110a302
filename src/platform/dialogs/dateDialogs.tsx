import type { ComponentProps } from 'react';
import { openOverlay } from '@/platform/host/overlays';
import { DatePickerSheet } from './DatePickerSheet';
import { fromDate, toDate } from './dates';
import type { Dialogs } from './types';

type Picker = Omit<ComponentProps<typeof DatePickerSheet>, 'onClose'>;

const pick = (picker: Picker) => openOverlay<Date>((end) => <DatePickerSheet {...picker} onClose={end} />);

export const showDateDialog: Dialogs['showDateDialog'] = async ({ date, minimumDate, maximumDate }) => {
  const picked = await pick({
    mode: 'date',
    value: toDate(date),
    minimumDate: minimumDate && toDate(minimumDate),
    maximumDate: maximumDate && toDate(maximumDate),
  });
  return picked && fromDate(picked);
};

export const showTimeDialog: Dialogs['showTimeDialog'] = async ({ time: { hour, minute } }) => {
  const picked = await pick({ mode: 'time', value: new Date(2000, 0, 1, hour, minute) });
  return picked && { hour: picked.getHours(), minute: picked.getMinutes() };
};
