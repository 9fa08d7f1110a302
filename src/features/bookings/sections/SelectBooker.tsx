import { useIntl } from 'react-intl';
import { getUserFullNameWithCompanyName } from '@/data/helpers/names';
import { usePlace } from '@/data/hooks/place';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { useMemberships } from './useMemberships';

interface SelectBookerProps {
  /** Ids of users. */
  selected: string;
  onChange: (userId: string) => void;
}

/** Whom an administrator books for: one of the people of the location around. */
export function SelectBooker(field: SelectBookerProps) {
  const intl = useIntl();
  const memberships = useMemberships(usePlace().organization.id);
  return (
    <SectionGroupSelect
      {...field}
      header={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-section-people',
        defaultMessage: 'People',
      })}
      iconLeftNameAndroid="people-outline"
      label={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-book-by',
        defaultMessage: 'Booker',
      })}
      // Until the others have arrived there is nobody to choose.
      isDisabled={memberships.length < 2}
      isSearchBar
      withPhoto
      items={memberships.flatMap(({ company, user }) =>
        user
          ? {
              key: user.id,
              value: user.id,
              label: getUserFullNameWithCompanyName({ company, intl, user }),
              photoUrl: user.photoUrl,
            }
          : [],
      )}
    />
  );
}
