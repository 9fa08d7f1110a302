import { useIntl } from 'react-intl';
import { SelectMember } from '@/features/community/sections/SelectMember';

interface SelectBookerProps {
  /** User id. */
  selected: string;
  onChange: (userId: string) => void;
}

/** Lets admins select the user for whom they book. */
export function SelectBooker(field: SelectBookerProps) {
  const intl = useIntl();
  return (
    <SelectMember
      {...field}
      header={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-section-people',
        defaultMessage: 'People',
      })}
      label={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-book-by',
        defaultMessage: 'Booker',
      })}
    />
  );
}
