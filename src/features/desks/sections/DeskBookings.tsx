import { useIntl } from 'react-intl';
import type { DeskBooking } from '@/data/records/deskBooking';
import { displaySeatsLabel } from '@/data/records/resources';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionEmptyWithHeight } from '@/ui/sections/SectionEmptyWithHeight';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { getSortedDeskBookingsByDeskAsc } from '../rules/getSortedDeskBookingsByDeskAsc';

/** Lists the given desk bookings of a day with their bookers. */
export function DeskBookings({ deskBookings }: { deskBookings: DeskBooking[] }) {
  const intl = useIntl();
  return (
    <SectionGroupFlatList
      items={getSortedDeskBookingsByDeskAsc(deskBookings)}
      keyExtractor={({ id }) => id}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      ListEmptyComponent={
        <SectionEmptyWithHeight
          text={intl.formatMessage({
            id: 'suite-page-organization-membership-user-booking-history-list-empty',
            defaultMessage: 'No Bookings',
          })}
        />
      }
      renderRow={({ item: { desk, id, organizationRef, seats, userOwner } }) => (
        <Button3Lines
          line1Text={displaySeatsLabel({ intl, seats })}
          line2Text={desk?.title}
          line3Text={userOwner && getUserFullNameOrDeleted({ intl, user: userOwner })}
          isLine3UserText
          href={getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
            organizationId: organizationRef,
            deskBookingId: id,
          })}
        />
      )}
    />
  );
}
