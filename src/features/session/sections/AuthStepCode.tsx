import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { CODE_MAX_LENGTH, TextInputCode } from './TextInputCode';

/** A mail takes a moment to arrive: another one is offered, and sent again, only after this time. */
const RESEND_DELAY = 10_000;

interface AuthStepCodeProps {
  email: string;
  fetchCodeRequest: (email: string) => Promise<unknown>;
  fetchCodeValidateLogin: (code: string) => Promise<unknown>;
  onSignedIn: () => void;
  onAuthStepEmailSet: () => void;
}

/** Takes the mailed code; its last digit signs in. */
export function AuthStepCode({
  email,
  fetchCodeRequest,
  fetchCodeValidateLogin,
  onSignedIn,
  onAuthStepEmailSet,
}: AuthStepCodeProps) {
  const intl = useIntl();
  const [refusal, setRefusal] = useState<string>();
  const [isResendOffered, setIsResendOffered] = useState(false);
  const form = useForm({ values: { code: '' }, checks: {} });

  const signIn = useSubmit(fetchCodeValidateLogin, {
    onSuccess: onSignedIn,
    onRefusal: ({ type }) => {
      setRefusal(type);
      // It may be used up: the answer to an earlier try can have got lost.
      setIsResendOffered(true);
      form.refuse('code');
    },
  });
  const resend = useSubmit(
    async () => {
      await fetchCodeRequest(email);
      await new Promise((resolve) => setTimeout(resolve, RESEND_DELAY));
    },
    // The button is there for another try.
    { onFailure: () => undefined },
  );

  const offerResend = useEffectEvent(() => {
    if (isStringTrimmedEmpty(form.values.code)) setIsResendOffered(true);
  });
  useEffect(() => {
    const timer = setTimeout(offerResend, RESEND_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const takeCode = (code: string) => {
    form.change({ code });
    if (code.length === CODE_MAX_LENGTH) signIn.submit(code);
  };

  const label = intl.formatMessage({ defaultMessage: 'Confirmation Code' });
  return (
    <>
      <SectionHeader label={intl.formatMessage({ defaultMessage: 'Verify your email' })} />
      <TextInputCode
        {...form.field('code')}
        onChange={takeCode}
        autoFocus
        isDisabled={signIn.isSubmitting}
        label={label}
        placeholder={label}
        textErrorAndroid={
          refusal === EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS
            ? intl.formatMessage({ defaultMessage: 'Too many attempts. Please try again later.' })
            : intl.formatMessage({ defaultMessage: 'Type a valid code from the email message.' })
        }
        textHelperAndroid={intl.formatMessage(
          { defaultMessage: "We've sent the code to {emailAddress}. {cta}" },
          {
            emailAddress: email,
            cta: (
              <ActionLinkPrimary isDisabled={signIn.isSubmitting} onTap={onAuthStepEmailSet}>
                {intl.formatMessage({ defaultMessage: 'Wrong email?' })}
              </ActionLinkPrimary>
            ),
          },
        )}
      />
      {isResendOffered && (
        <ButtonBigWrapper>
          <ButtonTextAndroid
            label={intl.formatMessage({ defaultMessage: "Haven't received the code?" })}
            isDisabled={resend.isSubmitting || signIn.isSubmitting}
            onTap={resend.submit}
          />
        </ButtonBigWrapper>
      )}
    </>
  );
}
