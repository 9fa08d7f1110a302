import { useIntl } from 'react-intl';
import {
  ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY,
  ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE,
} from '@/data/records/roomBookForFree';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionBookingPeriod } from '../sections/SectionBookingPeriod';
import { SectionRooms } from '../sections/SectionRooms';
import { SettingSelect } from '../sections/SettingSelect';
import { SettingsPage } from '../sections/SettingsPage';

export default function PageOrganizationSettingsRooms() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Rooms' })}
      feature={{
        field: 'roomBookingEnabled',
        iconLeftNameAndroid: 'meeting-room',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can book rooms.' }),
      }}
    >
      <SectionBookingPeriod field="roomBookingPeriod" />
      <SectionGroup
        footer={intl.formatMessage({
          defaultMessage:
            'Users can either create unlimited number of free bookings or only one active free booking at a time.',
        })}
      >
        <SettingSelect
          field="roomBookForFree"
          label={intl.formatMessage({ defaultMessage: 'Book for Free' })}
          items={getSelectItems(intl, ORGANIZATION_ROOM_BOOK_FOR_FREE_ARRAY, (_, mode) =>
            mode === ORGANIZATION_ROOM_BOOK_FOR_FREE_ONE_ACTIVE
              ? intl.formatMessage({ defaultMessage: 'One Active' })
              : intl.formatMessage({ defaultMessage: 'Unlimited' }),
          )}
        />
      </SectionGroup>
      <SectionRooms />
    </SettingsPage>
  );
}
