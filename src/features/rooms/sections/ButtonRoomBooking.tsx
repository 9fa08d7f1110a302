import { useIntl } from 'react-intl';
import { displayResourceLocation } from '@/data/records/resources';
import type { RoomBooking } from '@/data/records/roomBooking';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonBooking, type ButtonBookingProps } from '@/ui/rows/ButtonBooking';

export interface ButtonRoomBookingProps
  extends Omit<ButtonBookingProps, 'line1Text' | 'line2Text' | 'startDate' | 'endDate' | 'timezoneId'>,
    Pick<RoomBooking, 'dateStart' | 'dateEnd' | 'room' | 'title'> {}

export function ButtonRoomBooking({ dateStart, dateEnd, room, title, ...props }: ButtonRoomBookingProps) {
  const intl = useIntl();
  return (
    <ButtonBooking
      {...props}
      line1Text={isStringTrimmedEmpty(title) ? intl.formatMessage({ defaultMessage: 'No Title' }) : title}
      line2Text={displayResourceLocation(room)}
      startDate={dateStart}
      endDate={dateEnd}
      timezoneId={room?.organization?.timezoneId}
    />
  );
}
