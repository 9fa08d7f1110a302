import type { RoomBooking } from '@/data/records/roomBooking';
import { ButtonRoomBooking } from '@/features/rooms/sections/ButtonRoomBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useWidgetTextColors } from './useWidgetTextColors';
import { WidgetItem } from './WidgetItem';

export function WidgetItemRoomBooking({ roomBooking }: { roomBooking: RoomBooking }) {
  const {
    id: bookingId,
    organizationRef: organizationId,
    title,
    room,
    dateStart,
    dateEnd,
    deleteDate,
    transaction,
  } = roomBooking;
  return (
    <WidgetItem
      href={getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
        organizationId,
        bookingId,
      })}
    >
      <ButtonRoomBooking {...useWidgetTextColors()} {...{ title, room, dateStart, dateEnd, deleteDate, transaction }} />
    </WidgetItem>
  );
}
