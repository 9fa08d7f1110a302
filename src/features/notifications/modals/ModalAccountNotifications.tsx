import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelectorNotificationSettings } from '@/data/selectors/notifications';
import { useAppDispatch } from '@/data/store/hooks';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editNotificationSettings } from '../api/editNotificationSettings';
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
  const stored: Record<string, boolean | undefined> = { ...useSelectorNotificationSettings()?.[area] };
  const { form, submit } = useRecordForm({
    record: stored,
    initialValues: stored,
    validators: {},
    getFields: (values) => values,
    save: (edit) => dispatch(editNotificationSettings({ area, ...edit })),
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
