import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isStringFilled } from '@/data/forms/validation';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchCompanyCreate } from '../api/fetchCompanyCreate';

type Props = ModalProps<{
  organizationId: string;
  pageCloseBeforeCallback: (created: { companyId: string }) => void;
}>;

/** The form for a new company. It only asks for the name: everything else is on the company's page. */
function ModalOrganizationCommunityCompanyCreate({ route }: Props) {
  const { organizationId, pageCloseBeforeCallback } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Community Company Create Opened');

  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { title: '' },
    validators: { title: isStringFilled },
    getFields: ({ title }) => ({ organizationRef: organizationId, title }),
    save: (edit) => dispatch(fetchCompanyCreate(edit)),
    onSaved: ({ payload }) => {
      pageCloseBeforeCallback({ companyId: payload.company.id });
      close();
    },
  });

  const label = intl.formatMessage({ defaultMessage: 'Name' });
  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'New Company' })} form={form} submit={submit}>
      <SectionGroupInput
        {...form.getFieldProps('title')}
        autoFocus
        isRequired
        label={label}
        placeholder={label}
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityCompanyCreate);
