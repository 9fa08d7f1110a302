import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';

/** Whether a location has events. */
export default function PageOrganizationSettingsEvents() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Events' })}
      feature={{
        field: 'eventsEnabled',
        iconLeftNameAndroid: 'confirmation-number',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can discover events.' }),
      }}
    />
  );
}
