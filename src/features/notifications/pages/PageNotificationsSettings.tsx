import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorNotificationSettings } from '@/data/selectors/notifications';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchNotificationsSettingsGet } from '../api/fetchNotificationsSettingsGet';
import { getSettingArea, type SettingAreaName, settingAreas } from '../rules/settingAreas';

/** Menu of the notification settings, by area. */
export default function PageNotificationsSettings() {
  useTrackAmplitudePageOpenEvent('Notification Settings Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const load = useLoad(fetchNotificationsSettingsGet, undefined);

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Notification Settings' })} />
      <PageLoadGate load={load} record={useSelectorNotificationSettings()}>
        {() => (
          <PageBodyScrollView>
            <SectionGroup>
              {(Object.keys(settingAreas) as SettingAreaName[]).map((name) => (
                <ButtonFull
                  key={name}
                  iconLeftNameAndroid={getSettingArea(name).iconName}
                  label={intl.formatMessage(getSettingArea(name).title)}
                  onTap={() => navigation.navigate(name)}
                />
              ))}
            </SectionGroup>
          </PageBodyScrollView>
        )}
      </PageLoadGate>
    </>
  );
}
