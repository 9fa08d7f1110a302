import { useIntl } from 'react-intl';
import { useForm } from '@/data/hooks/useForm';
import type { Organization } from '@/data/records/organization';
import type { ModalProps } from '@/ui/navigation/screen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { getScheduleChanges, getScheduleValues } from '../rules/scheduleForm';
import { ModalSchedule } from '../sections/ModalSchedule';

/** When members can book. */
function ModalOrganizationSettingsRoomsScheduleDefault({ route }: ModalProps<{ organization: Organization }>) {
  const { organization } = route.params;
  const intl = useIntl();
  const form = useForm({ values: getScheduleValues(organization, ''), checks: {} });
  return (
    <ModalSchedule
      organizationId={organization.id}
      form={form}
      getChanges={() => getScheduleChanges(organization, '', form.values)}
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
