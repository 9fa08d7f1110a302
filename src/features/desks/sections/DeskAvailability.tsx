import { useIntl } from 'react-intl';
import type { DateObject } from '@/data/dates/dates';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getClosedDayText } from '@/features/bookings/rules/closedDayText';
import { BookingDatePicker } from '@/features/bookings/sections/BookingDatePicker';
import { ListItemStepper } from '@/ui/inputs/ListItemStepper';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type DeskWithAvailableSeats, getDeskSeatsFooter } from '../rules/deskSeats';

interface DeskAvailabilityProps {
  desk: DeskWithAvailableSeats;
  /** Whether the bookings are loaded. */
  areBookingsLoaded: boolean;
  date: DateObject;
  onDateChange: (date: DateObject) => void;
  isDateValid: boolean;
  seats: number;
  onSeatsChange: (seats: number) => void;
}

/** Fields for the day and number of seats of a booking, with the available seats. */
export function DeskAvailability({
  desk,
  areBookingsLoaded,
  date,
  onDateChange,
  isDateValid,
  seats,
  onSeatsChange,
}: DeskAvailabilityProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const seatsFooter = areBookingsLoaded && isDateValid && getDeskSeatsFooter(intl, desk);
  const isTooMany = seats > desk.seatsAvailable;
  // If the desk has a single seat, the field is only needed for reducing a higher number in the URL.
  const hasChoice = desk.seats > 1 || seats > 1;
  const getDateError = () => {
    if (!isDateValid) return getClosedDayText(intl);
    return !hasChoice && desk.seatsAvailable === 0 && seatsFooter;
  };

  return (
    <>
      <SectionGroup footerError={getDateError()}>
        <BookingDatePicker date={date} period={organization.deskBookingPeriod} onChange={onDateChange} />
      </SectionGroup>
      {hasChoice && (
        <SectionGroup footer={!isTooMany && seatsFooter} footerError={isTooMany && seatsFooter}>
          <ListItemStepper
            label={intl.formatMessage({
              id: 'suite-modal-organization-desks-booking-create-section-seats',
              defaultMessage: 'Seats',
            })}
            value={seats}
            valueMin={1}
            // At least 1, because 0 would mean no limit.
            valueMax={Math.max(desk.seatsAvailable, 1)}
            onMinusTap={() => onSeatsChange(seats - 1)}
            onPlusTap={() => onSeatsChange(seats + 1)}
          />
        </SectionGroup>
      )}
    </>
  );
}
