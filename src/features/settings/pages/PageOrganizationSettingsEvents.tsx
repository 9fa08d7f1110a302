import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';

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
