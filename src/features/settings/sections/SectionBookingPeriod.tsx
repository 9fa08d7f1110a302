import { useIntl } from 'react-intl';
import { BOOKING_PERIOD_ARRAY } from '@/data/records/bookingPeriod';
import { getBookingPeriodLabel } from '@/features/bookings/rules/bookingPeriod';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SettingSelect } from './SettingSelect';

/** Sets how far ahead members can book rooms or desks. */
export function SectionBookingPeriod({ field }: { field: 'deskBookingPeriod' | 'roomBookingPeriod' }) {
  const intl = useIntl();
  return (
    <SectionGroup
      footer={intl.formatMessage({
        defaultMessage: 'Users will be able to book ahead up to the selected period above.',
      })}
    >
      <SettingSelect
        field={field}
        iconLeftNameAndroid="update"
        label={intl.formatMessage({ defaultMessage: 'Book Ahead' })}
        items={getSelectItems(intl, BOOKING_PERIOD_ARRAY, getBookingPeriodLabel)}
      />
    </SectionGroup>
  );
}
