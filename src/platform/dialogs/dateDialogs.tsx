import type { ComponentProps } from 'react';
import { openOverlayAndRestoreFocus } from '@/platform/dialogHost/overlays';
import { DatePickerSheet } from './DatePickerSheet';
import { fromDate, fromTime, toDate, toTime } from './dates';
import type { Dialogs } from './types';

type PickerProps = Omit<ComponentProps<typeof DatePickerSheet>, 'onClose'>;

const openPicker = (picker: PickerProps) =>
  openOverlayAndRestoreFocus<Date>((end) => <DatePickerSheet {...picker} onClose={end} />);

export const showDateDialog: Dialogs['showDateDialog'] = async ({ date, minimumDate, maximumDate }) => {
  const picked = await openPicker({
    mode: 'date',
    value: toDate(date),
    minimumDate: minimumDate && toDate(minimumDate),
    maximumDate: maximumDate && toDate(maximumDate),
  });
  return picked && fromDate(picked);
};

export const showTimeDialog: Dialogs['showTimeDialog'] = async ({ time }) => {
  const picked = await openPicker({ mode: 'time', value: toTime(time) });
  return picked && fromTime(picked);
};
