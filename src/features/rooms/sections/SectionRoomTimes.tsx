import { type IntlShape, useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import {
  BOOKING_DURATION_MINUTES_ARRAY,
  BOOKING_STEP_MINUTES_ARRAY,
  roomPreparationMinutes,
} from '@/data/records/roomIntervals';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getValuesForMaximumTime, getValuesForMinimumTime, type RoomValues } from '../rules/roomForm';
import { getRoomBookingTimeLabel, getRoomPreparationTimeIntervalLabel } from '../rules/roomLabels';

/** Settings for the start times and duration of bookings, and the preparation time between them. */
export function SectionRoomTimes({ form }: { form: Form<RoomValues> }) {
  const intl = useIntl();
  const minimumTime = form.getFieldProps('minimumTime');
  const durations = getSelectItems(intl, BOOKING_DURATION_MINUTES_ARRAY.map(String), getTimeLabel);

  /** Validates the minimum duration immediately, because it depends on the other fields. */
  const choose = (changes: Partial<RoomValues>) => {
    form.setValues(changes);
    minimumTime.onBlur();
  };

  return (
    <>
      <SectionGroupSelect
        {...form.getSelectProps('bookingStepMinutes')}
        iconLeftNameAndroid="update"
        label={intl.formatMessage({ defaultMessage: 'Availability Increment' })}
        items={getSelectItems(intl, BOOKING_STEP_MINUTES_ARRAY.map(String), getTimeLabel)}
        onChange={(bookingStepMinutes) => choose({ bookingStepMinutes })}
        textHelper={intl.formatMessage({
          defaultMessage: 'The frequency of available time for creating a booking by members.',
        })}
      />
      <SectionGroup>
        <ListItemSelect
          selected={minimumTime.value}
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'Min time' })}
          items={durations}
          onChange={(minutes) => choose(getValuesForMinimumTime(minutes, form.values))}
          isValid={minimumTime.isValid}
          textError={intl.formatMessage({
            defaultMessage: 'Min time cannot be smaller than availability increment.',
          })}
        />
        <ListItemSelect
          selected={form.values.maximumTime}
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'Max time' })}
          items={durations}
          onChange={(minutes) => choose(getValuesForMaximumTime(minutes, form.values))}
          textHelper={intl.formatMessage({ defaultMessage: 'Duration limits for bookings created by members.' })}
        />
      </SectionGroup>
      <SectionGroupSelect
        {...form.getSelectProps('preparationMinutes')}
        iconLeftNameAndroid="update"
        label={intl.formatMessage({ defaultMessage: 'Preparation Time' })}
        items={getSelectItems(intl, Object.keys(roomPreparationMinutes), getRoomPreparationTimeIntervalLabel)}
        textHelper={intl.formatMessage({
          defaultMessage: 'The amount of time that will be reserved between bookings.',
        })}
      />
    </>
  );
}

const getTimeLabel = (intl: IntlShape, minutes: string) => getRoomBookingTimeLabel(intl, Number(minutes));
