import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { alertSuccess } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { TICKET_TYPE_ARRAY, type TicketType } from '@/data/records/ticket';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { getSelectItems, NOT_SELECTED, withEmptyItem } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchTicketCreate } from '../api/fetchTicketCreate';
import { getTicketTypeTranslated } from '../rules/ticketLabels';
import { SelectRequester } from '../sections/SelectRequester';

type NewTicketProps = ModalProps<{
  organizationId: string;
  /** The type of the ticket. If it is set, the user can't change it. */
  ticketType?: TicketType;
  /** Initial text of the description. */
  ticketDescription?: string;
}>;

/** The form to report an issue to the administrators of a location. */
function ModalOrganizationSupportTicketCreate({ route }: NewTicketProps) {
  const { organizationId, ticketType, ticketDescription = '' } = route.params;
  useTrackAmplitudePageOpenEvent('Support Ticket Create Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { isAdmin, userRef = '' } = useOrganizationContext();

  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { type: ticketType ?? NOT_SELECTED, description: ticketDescription, userRefRequester: userRef },
    validators: { type: isStringFilled, description: isStringFilled },
    texts: ['description'],
    getFields: ({ type, ...values }) => ({ ...values, type: type as TicketType, organizationRef: organizationId }),
    save: (edit) => dispatch(fetchTicketCreate(edit)),
    onSaved: () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Thank you for your submission!' }) });
      close();
    },
  });
  const labelType = intl.formatMessage({ defaultMessage: 'Type' });

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Create Ticket' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Submit' })}
    >
      {!ticketType && (
        <SectionGroupSelect
          {...form.getSelectProps('type')}
          label={labelType}
          items={withEmptyItem(intl, getSelectItems(intl, TICKET_TYPE_ARRAY, getTicketTypeTranslated))}
          textError={intl.formatMessage({ defaultMessage: 'Select a {value}.' }, { value: labelType })}
        />
      )}
      {isAdmin && <SelectRequester {...form.getSelectProps('userRefRequester')} />}
      <SectionGroupTextarea
        {...form.getFieldProps('description')}
        isRequired
        numberOfLines={10}
        placeholder={intl.formatMessage({ defaultMessage: 'How can we help?' })}
        textError={intl.formatMessage({ defaultMessage: 'Please describe how can we help.' })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSupportTicketCreate);
