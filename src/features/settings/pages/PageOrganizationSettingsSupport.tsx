import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';
import { SettingVisibility } from '../sections/SettingVisibility';

export default function PageOrganizationSettingsSupport() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Support' })}
      feature={{
        field: 'supportEnabled',
        iconLeftNameAndroid: 'live-help',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can submit tickets.' }),
      }}
    >
      <SettingVisibility field="supportVisibilityType" />
    </SettingsPage>
  );
}
