import { useIntl } from 'react-intl';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Shows the booker while a booking is edited. The booker can't be changed. */
export function SectionBookingOwner({ user }: { user: User | undefined }) {
  const intl = useIntl();
  return (
    <SectionGroup
      header={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-section-people',
        defaultMessage: 'People',
      })}
    >
      <ListItemLabelValue
        iconLeftNameAndroid="people-outline"
        label={intl.formatMessage({
          id: 'suite-modal-organization-bookings-booking-create-book-by',
          defaultMessage: 'Booker',
        })}
        value={getUserFullNameOrDeleted({ intl, user })}
      />
    </SectionGroup>
  );
}
