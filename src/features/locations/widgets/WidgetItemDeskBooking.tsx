import type { DeskBooking } from '@/data/records/deskBooking';
import { ButtonDeskBooking } from '@/features/desks/sections/ButtonDeskBooking';
import { pageLink } from '@/ui/navigation/pageLink';
import { useLineColors } from './useLineColors';
import { WidgetItem } from './WidgetItem';

export function WidgetItemDeskBooking({ deskBooking }: { deskBooking: DeskBooking }) {
  const {
    id: deskBookingId,
    organizationRef: organizationId,
    seats,
    desk,
    startDate,
    endDate,
    deleteDate,
    transaction,
  } = deskBooking;
  return (
    <WidgetItem
      href={pageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
        organizationId,
        deskBookingId,
      })}
    >
      <ButtonDeskBooking {...useLineColors()} {...{ seats, desk, startDate, endDate, deleteDate, transaction }} />
    </WidgetItem>
  );
}
