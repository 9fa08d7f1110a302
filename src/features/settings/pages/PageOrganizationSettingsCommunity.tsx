import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';
import { SettingVisibility } from '../sections/SettingVisibility';

/** Sets who can see the members and companies of a location. */
export default function PageOrganizationSettingsCommunity() {
  const intl = useIntl();
  return (
    <SettingsPage title={intl.formatMessage({ defaultMessage: 'Community' })}>
      <SettingVisibility field="communityVisibilityType" iconLeftNameAndroid="people-outline" isForMembers />
    </SettingsPage>
  );
}
