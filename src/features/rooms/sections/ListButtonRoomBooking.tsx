import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonRoomBooking, type ButtonRoomBookingProps } from './ButtonRoomBooking';

interface ListButtonRoomBookingProps extends Partial<ButtonRoomBookingProps> {
  roomBooking: RoomBooking;
}

/** List item of a room booking, with the room's image and the price. Opens the booking. */
export function ListButtonRoomBooking({ roomBooking, ...props }: ListButtonRoomBookingProps) {
  const intl = useIntl();
  return (
    <ButtonRoomBooking
      {...roomBooking}
      {...useRowImageProps(roomBooking.room?.coverUrl)}
      value={getPaymentPrice({ ...roomBooking, intl })}
      href={getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
        organizationId: roomBooking.organizationRef,
        bookingId: roomBooking.id,
      })}
      {...props}
    />
  );
}
