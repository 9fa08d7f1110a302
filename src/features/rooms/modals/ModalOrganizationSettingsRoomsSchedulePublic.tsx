import { useIntl } from 'react-intl';
import { editSettings } from '@/data/calls/editSettings';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { getScheduleFields, getScheduleValues } from '../rules/scheduleForm';
import { ModalSchedule } from '../sections/ModalSchedule';

/**
 * Form for separate opening hours for nonmembers. Its switch is initially on, because admins open the form to enable
 * them.
 */
function ModalOrganizationSettingsRoomsSchedulePublic({ route }: ModalProps<{ organization: Organization }>) {
  const { organization } = route.params;
  const { id: organizationId, roomBookingPublicScheduleEnabled } = organization;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit } = useRecordForm({
    record: organization,
    initialValues: { ...getScheduleValues(organization, 'Public'), isEnabled: true },
    validators: {},
    getFields: ({ isEnabled, ...values }): Partial<Organization> => ({
      ...getScheduleFields('Public', values),
      roomBookingPublicScheduleEnabled: isEnabled,
    }),
    // Saving enables the schedule even if the user hasn't touched the switch.
    save: ({ opened, ...edit }) =>
      dispatch(editSettings({ organizationId, opened: { ...opened, roomBookingPublicScheduleEnabled }, ...edit })),
  });
  const { isEnabled } = form.values;
  return (
    <ModalSchedule
      form={form}
      submit={submit}
      switchRow={
        <SectionGroupSwitch
          {...form.getSwitchProps('isEnabled')}
          label={intl.formatMessage({ defaultMessage: 'Public Schedule' })}
        />
      }
      isOff={!isEnabled}
      footerHours={intl.formatMessage({
        defaultMessage: 'Nonmembers can book rooms and desks from and until the selected hours.',
      })}
      footerWorkdays={intl.formatMessage({
        defaultMessage: 'The days when nonmembers can book meeting rooms and desks.',
      })}
      footerClosedDays={intl.formatMessage({
        defaultMessage: "The dates when nonmembers can't book meeting rooms and desks.",
      })}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSettingsRoomsSchedulePublic);
