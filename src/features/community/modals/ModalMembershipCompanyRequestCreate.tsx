import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS } from '@/data/api/exceptions';
import { alertError, alertFailure } from '@/data/helpers/errors';
import { isEmailFilledAndValid, isStringFilled } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import { SectionGroupNames } from '@/ui/inputs/SectionGroupNames';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodySuccess } from '@/ui/pages/PageBodySuccess';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchMembershipRequestCreate } from '../api/fetchMembershipRequestCreate';

/** Somebody of a company asks the administrators to let in a colleague. */
function ModalMembershipCompanyRequestCreate({ route }: ModalProps<{ companyId: string; organizationId: string }>) {
  const { companyId, organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Company Invitation Create Opened');

  const [isSent, setIsSent] = useState(false);
  const form = useForm({
    values: { name: '', surname: '', email: '' },
    checks: { name: isStringFilled, email: isEmailFilledAndValid },
  });
  const submit = useSubmit(
    () => {
      const membershipRequest = { companyRef: companyId, organizationRef: organizationId };
      return dispatch(fetchMembershipRequestCreate({ membershipRequest, user: form.values }));
    },
    {
      onSuccess: () => setIsSent(true),
      onFailure: (error) =>
        (error as ApiError).type === EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS
          ? // They may have asked to join themselves.
            alertError({ text: intl.formatMessage({ defaultMessage: 'There is already a request for this person.' }) })
          : alertFailure(error, intl),
    },
  );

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
      <SectionGroupInputEmail {...form.field('email')} isRequired iconLeftNameAndroid="email" returnKeyType="done" />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalMembershipCompanyRequestCreate);
