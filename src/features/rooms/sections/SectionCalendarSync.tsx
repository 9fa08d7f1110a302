import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_INCOMPLETE,
} from '@/data/records/integration';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { withEmptyItem } from '@/ui/inputs/selectItems';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchGoogleCalendarsGet } from '../api/fetchGoogleCalendarsGet';
import type { RoomValues } from '../rules/roomForm';

/** Selects the Google calendar with which the room's bookings are synchronized. */
export function SectionCalendarSync({ form }: { form: Form<RoomValues> }) {
  const intl = useIntl();
  const { googleConnectionStatus, id } = useOrganizationContext().organization;
  const isConnected = googleConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED;
  const isIncomplete = googleConnectionStatus === INTEGRATION_CONNECTION_STATUS_INCOMPLETE;
  const calendars = useLatestResponse(fetchGoogleCalendarsGet, isConnected ? { organizationRef: id } : undefined);
  if (!isConnected && !isIncomplete) return null;

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Calendar Sync' })}
      isCollapsible
      footer={
        isConnected &&
        intl.formatMessage({
          defaultMessage: 'Bookings made by users in this room will be synchronized into the selected calendar.',
        })
      }
      footerError={
        isIncomplete &&
        intl.formatMessage(
          { defaultMessage: 'Go to {settings} > {google} to grant access to your calendar.' },
          {
            settings: intl.formatMessage({ defaultMessage: 'Settings' }),
            google: intl.formatMessage({ defaultMessage: 'Google' }),
          },
        )
      }
    >
      <ListItemSelect
        {...form.getSelectProps('googleCalendarId')}
        iconLeftNameAndroid="event"
        label="Google Calendar"
        isDisabled={!isConnected}
        load={calendars}
        items={withEmptyItem(
          intl,
          calendars.response?.map((calendar) => ({ key: calendar.id, value: calendar.id, label: calendar.title })),
        )}
      />
      {form.values.googleCalendarId && (
        <ListItemSwitch
          {...form.getSwitchProps('googleSyncTwoWayEnabled')}
          label={intl.formatMessage({ defaultMessage: 'Two-way Sync' })}
          isDisabled={!isConnected}
        />
      )}
    </SectionGroup>
  );
}
