import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNotificationSettings } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchNotificationsSettingsUpdate } from '../api/fetchNotificationsSettingsUpdate';
import { getSettingArea } from '../rules/settingAreas';

/** Which events of one area an administrator hears of; the name of the screen tells the area. */
function ModalAccountNotifications() {
  const { area, title, eventName, sections } = getSettingArea(useRoute().name);
  useTrackAmplitudePageOpenEvent(eventName);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const settings = useSelectorNotificationSettings();
  const [values, setValues] = useState<Record<string, boolean | undefined>>({ ...settings?.[area] });
  const { submit, isSubmitting } = useSubmit(() => dispatch(fetchNotificationsSettingsUpdate({ [area]: values })), {
    onSuccess: close,
  });

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage(title)}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalSaveButton({ intl, enabled: !isSubmitting, onTap: submit })]}
      />
      <PageBodyScrollView>
        {sections.map(({ header, switches }) => (
          <SectionGroup key={Object.keys(switches).join()} header={header && intl.formatMessage(header)}>
            {Object.entries(switches).map(([name, label]) => (
              <ListItemSwitch
                key={name}
                label={intl.formatMessage(label)}
                isChecked={values[name] ?? false}
                onChange={(isChecked) => setValues((current) => ({ ...current, [name]: isChecked }))}
              />
            ))}
          </SectionGroup>
        ))}
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalAccountNotifications);
