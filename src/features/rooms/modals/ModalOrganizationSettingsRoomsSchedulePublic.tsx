import { useIntl } from 'react-intl';
import { useForm } from '@/data/hooks/useForm';
import type { Organization } from '@/data/records/organization';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import type { ModalProps } from '@/ui/navigation/screen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { getScheduleChanges, getScheduleValues } from '../rules/scheduleForm';
import { ModalSchedule } from '../sections/ModalSchedule';

/** When people without a membership can book, if that differs. Whoever opens this means to turn it on. */
function ModalOrganizationSettingsRoomsSchedulePublic({ route }: ModalProps<{ organization: Organization }>) {
  const { organization } = route.params;
  const intl = useIntl();
  const form = useForm({ values: { ...getScheduleValues(organization, 'Public'), isEnabled: true }, checks: {} });
  const { isEnabled } = form.values;
  return (
    <ModalSchedule
      organizationId={organization.id}
      form={form}
      getChanges={() => ({
        ...getScheduleChanges(organization, 'Public', form.values),
        roomBookingPublicScheduleEnabled: isEnabled,
      })}
      switchRow={
        <SectionGroupSwitch
          {...form.toggle('isEnabled')}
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
