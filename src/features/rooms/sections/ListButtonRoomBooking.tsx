import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import type { RoomBooking } from '@/data/records/roomBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonRoomBooking, type ButtonRoomBookingProps } from './ButtonRoomBooking';

interface ListButtonRoomBookingProps extends Partial<ButtonRoomBookingProps> {
  roomBooking: RoomBooking;
}

/** A room booking in a list of many, with the room's picture and the price. It leads to the booking's page. */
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
