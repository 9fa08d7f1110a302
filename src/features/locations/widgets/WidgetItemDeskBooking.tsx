import type { DeskBooking } from '@/data/records/deskBooking';
import { ButtonDeskBooking } from '@/features/desks/sections/ButtonDeskBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useWidgetTextColors } from './useWidgetTextColors';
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
      href={getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
        organizationId,
        deskBookingId,
      })}
    >
      <ButtonDeskBooking {...useWidgetTextColors()} {...{ seats, desk, startDate, endDate, deleteDate, transaction }} />
    </WidgetItem>
  );
}
