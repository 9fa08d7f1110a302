import { useIntl } from 'react-intl';
import { SelectMember } from '@/features/community/sections/SelectMember';

interface SelectBookerProps {
  /** Ids of users. */
  selected: string;
  onChange: (userId: string) => void;
}

/** Whom an administrator books for. */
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
