import { useIntl } from 'react-intl';
import { editSettings } from '@/data/calls/editSettings';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { getScheduleFields, getScheduleValues } from '../rules/scheduleForm';
import { ModalSchedule } from '../sections/ModalSchedule';

/** Form for the opening hours of a location. */
function ModalOrganizationSettingsRoomsScheduleDefault({ route }: ModalProps<{ organization: Organization }>) {
  const { organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit } = useRecordForm({
    record: organization,
    initialValues: getScheduleValues(organization, ''),
    validators: {},
    getFields: (values) => getScheduleFields('', values),
    save: (edit) => dispatch(editSettings({ organizationId: organization.id, ...edit })),
  });
  return (
    <ModalSchedule
      form={form}
      submit={submit}
      footerHours={intl.formatMessage({
        defaultMessage: 'Users can book rooms and desks from and until the selected hours.',
      })}
      footerWorkdays={intl.formatMessage({ defaultMessage: 'The days when users can book meeting rooms and desks.' })}
      footerClosedDays={intl.formatMessage({
        defaultMessage: "The dates when users can't book meeting rooms and desks.",
      })}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSettingsRoomsScheduleDefault);
