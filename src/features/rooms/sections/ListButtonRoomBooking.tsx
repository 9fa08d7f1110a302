import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/helpers/prices';
import type { RoomBooking } from '@/data/records/roomBooking';
import { pageLink } from '@/ui/navigation/pageLink';
import { useRowCover } from '@/ui/rows/useRowCover';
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
      {...useRowCover(roomBooking.room?.coverUrl)}
      value={getPaymentPrice({ ...roomBooking, intl })}
      href={pageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
        organizationId: roomBooking.organizationRef,
        bookingId: roomBooking.id,
      })}
      {...props}
    />
  );
}
