import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { alertSuccess } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import type { Visit } from '@/data/records/visit';
import { useAppDispatch } from '@/data/store/hooks';
import { formatName } from '@/data/texts/names';
import { DatePickerWithTime } from '@/ui/inputs/DatePickerWithTime';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editVisit } from '../api/editVisit';

/** The form to change the comment and date of a visit. The date is fixed once the visitor has checked in. */
function ModalOrganizationVisitEdit({ route }: ModalProps<{ visit: Visit; timezoneId: string }>) {
  const { visit, timezoneId } = route.params;
  useTrackAmplitudePageOpenEvent('Visit Edit Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();

  const { form, submit } = useRecordForm({
    record: visit,
    initialValues: { comment: visit.comment ?? '', date: Date.parse(visit.date) },
    validators: {},
    getFields: ({ comment, date }) => ({ comment, date: new Date(date).toISOString() }),
    save: (edit) => dispatch(editVisit({ visitId: visit.id, ...edit })),
    onSaved: () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Visit updated.' }) });
      close();
    },
  });

  const labelComment = intl.formatMessage({ defaultMessage: 'Comment' });
  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit Visit' })} form={form} submit={submit}>
      <SectionGroup>
        <ListItemLabelValue
          iconLeftNameAndroid="person-outline"
          label={intl.formatMessage({ id: 'user-name', defaultMessage: 'Name' })}
          value={formatName(visit.visitorName, visit.visitorSurname)}
        />
        <ListItemLabelValue
          iconLeftNameAndroid="email"
          label={intl.formatMessage({ defaultMessage: 'Email' })}
          value={visit.visitorEmail}
        />
      </SectionGroup>
      {isStringFilled(visit.visitorPhoneNumber) && (
        <SectionGroup>
          <ListItemLabelValue
            iconLeftNameAndroid="phone"
            label={intl.formatMessage({ id: 'utils-fields-phone-number', defaultMessage: 'Phone Number' })}
            value={visit.visitorPhoneNumber}
          />
        </SectionGroup>
      )}
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Visit' })}>
        <DatePickerWithTime
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'Date' })}
          date={form.values.date}
          timezoneId={timezoneId}
          isDisabled={Boolean(visit.checkInDate)}
          onChange={(date) => form.setValues({ date })}
        />
        <ListItemLabelValue
          iconLeftNameAndroid="vpn-key"
          label={intl.formatMessage({ defaultMessage: 'Code' })}
          value={visit.code}
        />
      </SectionGroup>
      <SectionGroupTextarea {...form.getFieldProps('comment')} label={labelComment} placeholder={labelComment} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationVisitEdit);
