import type { RoomBooking } from '@/data/records/roomBooking';
import { ButtonRoomBooking } from '@/features/rooms/sections/ButtonRoomBooking';
import { pageLink } from '@/ui/navigation/pageLink';
import { useLineColors } from './useLineColors';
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
      href={pageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
        organizationId,
        bookingId,
      })}
    >
      <ButtonRoomBooking {...useLineColors()} {...{ title, room, dateStart, dateEnd, deleteDate, transaction }} />
    </WidgetItem>
  );
}
