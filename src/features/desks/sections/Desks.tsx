import { useIntl } from 'react-intl';
import type { DateObject } from '@/data/dates/dates';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionEmptyWithHeight } from '@/ui/sections/SectionEmptyWithHeight';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getDayUnavailableReason } from '../rules/dayUnavailableReason';
import { getSortedDesksByAvailability, withAvailableSeats } from '../rules/deskSeats';
import { DesksButtons } from './DesksButtons';

interface DesksProps {
  date: DateObject;
  /** Selected number of seats. */
  seats: number;
  /** All desks of the location, and those that match the type filter. */
  desks: Desk[];
  desksOfTypes: Desk[];
  deskBookings: DeskBooking[];
  /** Whether the bookings are loaded. */
  areBookingsLoaded: boolean;
}

/** Desks of a location on a day, or the reason why they can't be booked. */
export function Desks({ date, seats, desks, desksOfTypes, deskBookings, areBookingsLoaded }: DesksProps) {
  const intl = useIntl();
  const { isAdmin, membership, organization } = useOrganizationContext();
  const unavailableReason = useClock((now) => getDayUnavailableReason({ membership, organization }, date, now));

  if (desksOfTypes.length === 0)
    return (
      <SectionEmptyWithHeight
        styleHeight={2 * BUTTON_3_LINES_HEIGHT}
        text={intl.formatMessage({ id: 'suite-page-organization-desks-main-no-desks', defaultMessage: 'No Desks' })}
        button={
          isAdmin &&
          desks.length === 0 && (
            <ButtonBigWrapper>
              <ButtonBigPrimary
                label={intl.formatMessage({ defaultMessage: 'Open Settings' })}
                href={getPageLink('/suite/organizations/:organizationId/settings/desks', {
                  organizationId: organization.id,
                })}
              />
            </ButtonBigWrapper>
          )
        }
      />
    );
  if (unavailableReason === 'tooFar')
    return (
      <SectionEmptyWithHeight
        text={intl.formatMessage({
          id: 'suite-page-organization-desks-main-section-bookings-error-day-is-disabled',
          defaultMessage: 'Desk booking is disabled for this day.',
        })}
      />
    );
  if (unavailableReason === 'past')
    return (
      <SectionEmptyWithHeight
        text={intl.formatMessage({
          id: 'suite-page-organization-desks-main-section-bookings-error-day-past',
          defaultMessage: "Can't book in the past.",
        })}
      />
    );

  const desksOfDay = desksOfTypes.map((desk) => withAvailableSeats(desk, deskBookings));
  return (
    <DesksButtons
      date={date}
      seats={seats}
      desks={getSortedDesksByAvailability(desksOfDay, seats)}
      areBookingsLoaded={areBookingsLoaded}
      isDayUnavailable={unavailableReason !== undefined}
      notice={
        unavailableReason === 'over' ? (
          <SectionGroup
            hideMarginBottom
            footerWarning={intl.formatMessage({
              defaultMessage: 'The location is already closed. Please try another day.',
            })}
          />
        ) : null
      }
    />
  );
}
