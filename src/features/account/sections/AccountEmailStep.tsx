import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { alertUnlessSilent } from '@/data/errors/errors';
import { isEmailEmptyOrValid, isEmailFilledAndValid } from '@/data/forms/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserEmail } from '@/data/selectors/user';
import { useAppDispatch } from '@/data/store/hooks';
import { getModalDoneButton } from '@/ui/headers/headerButtons';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { fetchSettingsEmailCode } from '../api/fetchSettingsEmailCode';

interface AccountEmailStepProps {
  /** The address that the user has entered before and wants to correct. Empty at first. */
  typedEmail: string;
  onCodeSent: (email: string) => void;
}

/** Asks for the new email address and sends a confirmation code there. */
export function AccountEmailStep({ typedEmail, onCodeSent }: AccountEmailStepProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const networkId = useSelectorNetworkId();
  const connectedEmail = useSelectorUserEmail() ?? '';

  const form = useForm({
    initialValues: { email: typedEmail || connectedEmail },
    validators: { email: isEmailFilledAndValid },
    validatorsOnBlur: { email: isEmailEmptyOrValid },
  });
  const { email } = form.values;
  const isChanged = email !== connectedEmail;
  const submit = useSubmit(
    async () => {
      if (!isChanged) return;
      trackAmplitudeEvent('Account Email Edit Send Code Tapped');
      await dispatch(fetchSettingsEmailCode({ email, networkId }));
    },
    {
      onSuccess: () => (isChanged ? onCodeSent(email) : close()),
      // After too many attempts, don't mark the address as invalid: the user can submit it again later.
      onInputRejected: (error) =>
        error.type === EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS
          ? alertUnlessSilent(error, intl)
          : form.markInvalid('email'),
    },
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Email' })}
      form={form}
      submit={submit}
      getButton={getModalDoneButton}
    >
      <SectionGroupInputEmail
        {...form.getFieldProps('email')}
        iconLeftNameAndroid="email"
        returnKeyType="done"
        onSubmitEditing={() => form.validate() && submit.submit()}
        textError={intl.formatMessage({ defaultMessage: 'The email is incorrect or connected to another account.' })}
      />
    </ModalForm>
  );
}
