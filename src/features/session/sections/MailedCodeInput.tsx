import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { sendWithRetry } from '@/data/errors/sendWithRetry';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { SectionLoadingWithHeight } from '@/ui/sections/SectionLoadingWithHeight';
import { CODE_MAX_LENGTH, TextInputCode } from './TextInputCode';

/** Delay before the user can request another code, because emails take a moment to arrive. */
const RESEND_DELAY = 10_000;

interface MailedCodeInputProps {
  /** The address that the code was sent to. */
  email: string;
  /** Called when the user wants to correct the email address. */
  onEmailWrong: () => void;
  sendCode: () => Promise<unknown>;
  checkCode: (code: string) => Promise<unknown>;
  onAccepted: () => void;
  /** Shown when the code is rejected. */
  textError: string;
}

/**
 * Input for an emailed code. Submits the code as soon as its last digit is typed, and offers to send another one if it
 * doesn't arrive or is rejected.
 */
export function MailedCodeInput({
  email,
  onEmailWrong,
  sendCode,
  checkCode,
  onAccepted,
  textError,
}: MailedCodeInputProps) {
  const intl = useIntl();
  const [rejection, setRejection] = useState<string>();
  const [isResendOffered, setIsResendOffered] = useState(false);
  const [isResent, setIsResent] = useState(false);
  const [isEmailAwaited, setIsEmailAwaited] = useState(false);
  const form = useForm({ initialValues: { code: '' }, validators: {} });

  const check = useSubmit((code: string) => sendWithRetry(intl, () => checkCode(code)), {
    onSuccess: onAccepted,
    onInputRejected: ({ type }) => {
      setRejection(type);
      // The code may have been used up by an earlier request whose response was lost.
      setIsResendOffered(true);
      form.markInvalid('code');
    },
  });
  const resend = useSubmit(async () => {
    await sendCode();
    setIsResent(true);
    setIsEmailAwaited(true);
    setTimeout(setIsEmailAwaited, RESEND_DELAY, false);
  });

  const offerResend = useEffectEvent(() => {
    if (isStringTrimmedEmpty(form.values.code)) setIsResendOffered(true);
  });
  useEffect(() => {
    const timer = setTimeout(offerResend, RESEND_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const handleCodeChange = (code: string) => {
    form.setValues({ code });
    if (code.length === CODE_MAX_LENGTH) check.submit(code);
  };

  const getErrorText = () => {
    if (rejection === EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS)
      return intl.formatMessage({ defaultMessage: 'Too many attempts. Please try again later.' });
    return isResent ? latestOnly : textError;
  };

  const label = intl.formatMessage({ defaultMessage: 'Confirmation Code' });
  // A new code invalidates the earlier ones.
  const latestOnly = intl.formatMessage({ defaultMessage: 'Type the code from the latest email message.' });
  const sentTo = intl.formatMessage(
    { defaultMessage: "We've sent the code to {emailAddress}. {cta}" },
    {
      emailAddress: email,
      cta: (
        <ActionLinkPrimary isDisabled={check.isSubmitting} onTap={onEmailWrong}>
          {intl.formatMessage({ defaultMessage: 'Wrong email?' })}
        </ActionLinkPrimary>
      ),
    },
  );
  return (
    <>
      <TextInputCode
        {...form.getFieldProps('code')}
        onChange={handleCodeChange}
        autoFocus
        isDisabled={check.isSubmitting}
        label={label}
        placeholder={label}
        textError={getErrorText()}
        textHelper={isResent ? [sentTo, ' ', latestOnly] : sentTo}
      />
      {isResendOffered && (
        <ButtonBigWrapper>
          <ButtonTextAndroid
            label={intl.formatMessage({ defaultMessage: "Haven't received the code?" })}
            isDisabled={resend.isSubmitting || isEmailAwaited || check.isSubmitting}
            isLoading={resend.isSubmitting}
            onTap={resend.submit}
          />
        </ButtonBigWrapper>
      )}
      {check.isSubmitting && <SectionLoadingWithHeight />}
    </>
  );
}
