import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';
import { VisibilitySetting } from '../sections/VisibilitySetting';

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
      <VisibilitySetting field="supportVisibilityType" />
    </SettingsPage>
  );
}
