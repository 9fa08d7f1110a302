import { useIntl } from 'react-intl';
import { SettingsPage } from '../sections/SettingsPage';
import { VisibilitySetting } from '../sections/VisibilitySetting';

/** Sets who can see the members and companies of a location. */
export default function PageOrganizationSettingsCommunity() {
  const intl = useIntl();
  return (
    <SettingsPage title={intl.formatMessage({ defaultMessage: 'Community' })}>
      <VisibilitySetting field="communityVisibilityType" iconLeftNameAndroid="people-outline" isForMembers />
    </SettingsPage>
  );
}
