import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS } from '@/data/api/exceptions';
import { SilentError } from '@/data/api/silentError';
import { alertError } from '@/data/errors/errors';
import { isEmailFilledAndValid, isStringFilled } from '@/data/forms/validation';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import { SectionGroupNames } from '@/ui/inputs/SectionGroupNames';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodySuccess } from '@/ui/pages/PageBodySuccess';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchMembershipRequestCreate } from '../api/fetchMembershipRequestCreate';

/** The form with which a member of a company asks the administrators to invite a colleague. */
function ModalMembershipCompanyRequestCreate({ route }: ModalProps<{ companyId: string; organizationId: string }>) {
  const { companyId, organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Company Invitation Create Opened');

  const [isSent, setIsSent] = useState(false);
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { name: '', surname: '', email: '' },
    validators: { name: isStringFilled, email: isEmailFilledAndValid },
    getFields: (user) => ({ membershipRequest: { companyRef: companyId, organizationRef: organizationId }, user }),
    save: ({ edited }) =>
      dispatch(fetchMembershipRequestCreate(edited)).catch((error) => {
        if (error.type !== EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS) throw error;
        // The invited colleague may already have requested to join.
        alertError({ text: intl.formatMessage({ defaultMessage: 'There is already a request for this person.' }) });
        throw new SilentError();
      }),
    onSaved: () => setIsSent(true),
  });

  const title = intl.formatMessage({ defaultMessage: 'New Invitation' });
  if (isSent)
    return (
      <>
        <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
        <PageBodySuccess
          text={intl.formatMessage({
            defaultMessage:
              'Administrators will review your request. Once approved, the member will get a notification.',
          })}
          onDone={close}
        />
      </>
    );
  return (
    <ModalForm
      title={title}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Request Invitation' })}
    >
      <SectionGroupNames form={form} autoFocus />
      <SectionGroupInputEmail
        {...form.getFieldProps('email')}
        isRequired
        iconLeftNameAndroid="email"
        returnKeyType="done"
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalMembershipCompanyRequestCreate);
