import type { EventUser } from '@/data/records/eventUser';
import { getEventShortInterval } from '@/features/events/rules/getEventShortInterval';
import { ButtonBooking, type ButtonBookingProps } from '@/ui/rows/ButtonBooking';

export interface ButtonEventUserProps
  extends Omit<
      ButtonBookingProps,
      'line1Text' | 'line2Text' | 'startDate' | 'endDate' | 'timezoneId' | 'formatInterval'
    >,
    Pick<EventUser, 'event'> {}

/** List item of a ticket. It is also shown as cancelled if the event was cancelled. */
export function ButtonEventUser({ deleteDate, event, ...props }: ButtonEventUserProps) {
  return (
    <ButtonBooking
      {...props}
      deleteDate={deleteDate ?? event?.cancelDate}
      line1Text={event?.title ?? ''}
      line2Text={event?.location}
      startDate={event?.startDate}
      endDate={event?.endDate}
      timezoneId={event?.organization?.timezoneId}
      formatInterval={getEventShortInterval}
    />
  );
}
