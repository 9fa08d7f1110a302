import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { getServerTime } from '@/data/api/serverClock';
import { alertSuccess } from '@/data/errors/errors';
import { emptyPersonForm, personValidators } from '@/data/forms/personFields';
import { useAppDispatch } from '@/data/store/hooks';
import { DatePickerWithTime } from '@/ui/inputs/DatePickerWithTime';
import { PersonFields } from '@/ui/inputs/PersonFields';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchVisitCreate } from '../api/fetchVisitCreate';
import { getVisitorFields } from '../rules/visitorFields';

interface VisitParameters {
  /** Whether to show the field for an internal comment, which only administrators can see. */
  membershipIsAdmin: boolean;
  organizationId: string;
  timezoneId: string;
  /** Called after the dialog has closed, to open the page of the new visit. */
  pageCloseCallback: (created: { visitId: string }) => void;
}

/** The form to register a visit. The visitor gets an email with the check-in code. */
function ModalOrganizationVisitCreate({ route }: ModalProps<VisitParameters>) {
  const { membershipIsAdmin, organizationId, timezoneId, pageCloseCallback } = route.params;
  useTrackAmplitudePageOpenEvent('Visit Create Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();

  const [initialValues] = useState(() => ({ ...emptyPersonForm, comment: '', date: getServerTime() }));
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues,
    validators: personValidators,
    getFields: ({ comment, date, ...person }) => ({
      ...getVisitorFields(person),
      comment,
      date: new Date(date).toISOString(),
      organizationRef: organizationId,
    }),
    save: (edit) => dispatch(fetchVisitCreate(edit)),
    onSaved: ({ payload }) => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Visit registered.' }) });
      close();
      requestAnimationFrame(() => pageCloseCallback({ visitId: payload.visit.id }));
    },
  });

  const labelComment = intl.formatMessage({ defaultMessage: 'Comment' });
  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'New Visit' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Register' })}
    >
      <PersonFields
        form={form}
        footerEmail={intl.formatMessage({
          defaultMessage: "Double check the email. We'll use it to send visit details required to check in.",
        })}
      />
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Visit' })}>
        <DatePickerWithTime
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'Date' })}
          date={form.values.date}
          timezoneId={timezoneId}
          onChange={(date) => form.setValues({ date })}
        />
      </SectionGroup>
      {membershipIsAdmin && (
        <SectionGroupTextarea {...form.getFieldProps('comment')} label={labelComment} placeholder={labelComment} />
      )}
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationVisitCreate);
