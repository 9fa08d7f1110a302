import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNotificationSettings } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchNotificationsSettingsUpdate } from '../api/fetchNotificationsSettingsUpdate';
import { getSettingArea } from '../rules/settingAreas';

/**
 * Selects which notifications an administrator receives in one area, such as room bookings. The name of the screen
 * determines the area.
 */
function ModalAccountNotifications() {
  const { area, title, eventName, sections } = getSettingArea(useRoute().name);
  useTrackAmplitudePageOpenEvent(eventName);
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const settings = useSelectorNotificationSettings();
  const form = useForm<Record<string, boolean | undefined>>({ initialValues: { ...settings?.[area] }, validators: {} });
  const submit = useSubmit(() => dispatch(fetchNotificationsSettingsUpdate({ [area]: form.values })), {
    onSuccess: useCloseScreen(),
  });

  return (
    <ModalForm title={intl.formatMessage(title)} form={form} submit={submit}>
      {sections.map(({ header, switches }) => (
        <SectionGroup key={Object.keys(switches).join()} header={header && intl.formatMessage(header)}>
          {Object.entries(switches).map(([name, label]) => (
            <ListItemSwitch
              key={name}
              label={intl.formatMessage(label)}
              isChecked={form.values[name] ?? false}
              onChange={form.getFieldProps(name).onChange}
            />
          ))}
        </SectionGroup>
      ))}
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalAccountNotifications);
