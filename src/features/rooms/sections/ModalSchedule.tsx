import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { DAY, MINUTE } from '@/data/dates/durations';
import type { Form } from '@/data/hooks/useForm';
import type { SubmitState } from '@/data/hooks/useSubmit';
import { formatClosedDay } from '@/features/bookings/rules/scheduleLabels';
import { Multiselect } from '@/ui/inputs/Multiselect';
import { ModalForm } from '@/ui/modals/ModalForm';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getDaysOfYear, type ScheduleValues } from '../rules/scheduleForm';
import { ListItemDayAvailabilityPicker } from './ListItemDayAvailabilityPicker';
import { TimePicker } from './TimePicker';
import { TimeRangeWrapper } from './TimeRangeWrapper';

interface ModalScheduleProps {
  form: Form<ScheduleValues>;
  submit: SubmitState<[]>;
  footerHours: string;
  footerWorkdays: string;
  footerClosedDays: string;
  /** Switch that enables the schedule. The other fields are hidden while it is off. */
  switchRow?: ReactNode;
  isOff?: boolean;
}

/** Form for one of the schedules of a location. */
export function ModalSchedule({
  form,
  submit,
  footerHours,
  footerWorkdays,
  footerClosedDays,
  switchRow,
  isOff = false,
}: ModalScheduleProps) {
  const intl = useIntl();
  const { from, until, openDays, closedDays } = form.values;
  const pickerOptions = {
    format: (date: number) => intl.formatDate(date, getTimeConfig('UTC')),
    minuteInterval: STEP_MINUTES,
  };

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Schedule' })} form={form} submit={submit}>
      {switchRow}
      {!isOff && (
        <>
          <SectionGroup footer={footerHours}>
            <TimeRangeWrapper
              iconLeftNameAndroid="access-time"
              childStarts={
                <TimePicker
                  {...pickerOptions}
                  label={intl.formatMessage({ defaultMessage: 'From' })}
                  date={from}
                  minimumTime={0}
                  maximumTime={until - STEP_MINUTES * MINUTE}
                  onChange={(date) => form.setValues({ from: date })}
                />
              }
              childEnds={
                <TimePicker
                  {...pickerOptions}
                  label={intl.formatMessage({ defaultMessage: 'Until' })}
                  date={until}
                  minimumTime={from + STEP_MINUTES * MINUTE}
                  maximumTime={DAY}
                  onChange={(date) => form.setValues({ until: date })}
                />
              }
            />
          </SectionGroup>
          <SectionGroup header={intl.formatMessage({ defaultMessage: 'Workdays' })} footer={footerWorkdays}>
            <ListItemDayAvailabilityPicker
              openDays={openDays}
              onChange={(changed) => form.setValues({ openDays: changed })}
            />
          </SectionGroup>
          <Multiselect
            header={intl.formatMessage({ defaultMessage: 'Closed Days' })}
            footer={footerClosedDays}
            items={getDaysOfYear().map((id) => ({ id, label: formatClosedDay(intl, id) }))}
            itemsIdsSelected={closedDays}
            onItemsSelect={({ itemsIdsSelected }) => form.setValues({ closedDays: itemsIdsSelected })}
            labelSelectNative={intl.formatMessage({ defaultMessage: 'Select' })}
            labelTitle={intl.formatMessage({ defaultMessage: 'Select Closed Days' })}
          />
        </>
      )}
    </ModalForm>
  );
}

const STEP_MINUTES = 30;
