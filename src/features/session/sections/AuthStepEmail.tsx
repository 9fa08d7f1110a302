import { useState } from 'react';
import { useIntl } from 'react-intl';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { isEmailEmptyOrValid, isEmailFilledAndValid } from '@/data/forms/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { getEmailEndingWithCom, isEmailEndingWithCon } from '@/features/session/rules/isEmailEndingWithCon';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { TextInputEmail } from '@/ui/inputs/TextInputEmail';
import { SectionHeader } from '@/ui/sections/SectionHeader';

interface AuthStepEmailProps {
  /** Initial value of the field. */
  email: string;
  fetchCodeRequest: (email: string) => Promise<unknown>;
  networkTitle: string;
  onAuthStepCodeSet: (email: string) => void;
}

/** Asks for the email address and sends a sign-in code there. */
export function AuthStepEmail({ email, fetchCodeRequest, networkTitle, onAuthStepCodeSet }: AuthStepEmailProps) {
  const intl = useIntl();
  const [rejection, setRejection] = useState<{ email: string; type?: string }>();
  const form = useForm({
    initialValues: { email },
    validators: { email: isEmailFilledAndValid },
    validatorsOnBlur: { email: (typed) => isEmailEmptyOrValid(typed) && !isEmailEndingWithCon(typed) },
  });
  const { submit, isSubmitting } = useSubmit(
    async (typed: string) => {
      await fetchCodeRequest(typed);
      return typed;
    },
    {
      onSuccess: onAuthStepCodeSet,
      onInputRejected: ({ type }) => {
        setRejection({ email: form.getValues().email, type });
        form.markInvalid('email');
      },
    },
  );
  // After too many attempts, don't mark the address as invalid: the user can submit it again later.
  const isTooEarly =
    rejection?.email === form.values.email && rejection.type === EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS;
  const submitIfValid = () => form.validate() && submit(form.values.email);

  const getErrorText = () => {
    const typed = form.values.email;
    if (isEmailEndingWithCon(typed))
      return intl.formatMessage(
        { defaultMessage: 'The email seems incorrect. Did you mean {email}?' },
        { email: getEmailEndingWithCom(typed) },
      );
    if (isTooEarly) return intl.formatMessage({ defaultMessage: 'Too many attempts. Please try again later.' });
    return intl.formatMessage({
      defaultMessage:
        "The email couldn't be sent. Please double-check that the address is correct and the inbox can receive emails.",
    });
  };

  return (
    <>
      <SectionHeader label={intl.formatMessage({ defaultMessage: 'Enter your email' })} />
      <TextInputEmail
        {...form.getFieldProps('email')}
        autoFocus
        isDisabled={isSubmitting}
        returnKeyType="done"
        onSubmitEditing={submitIfValid}
        textError={getErrorText()}
        textHelper={intl.formatMessage(
          {
            defaultMessage:
              '{networkTitle} will send you an email with a confirmation code. If you received an invitation, use that email address.',
          },
          { networkTitle },
        )}
      />
      <ButtonBigWrapper>
        <ButtonBigPrimary
          label={intl.formatMessage({ defaultMessage: 'Continue' })}
          isDisabled={(!form.isValid && !isTooEarly) || isSubmitting}
          isLoading={isSubmitting}
          onTap={submitIfValid}
        />
      </ButtonBigWrapper>
    </>
  );
}
