import { useIntl } from 'react-intl';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { MailedCodeInput } from './MailedCodeInput';

interface AuthStepCodeProps {
  email: string;
  fetchCodeRequest: (email: string) => Promise<unknown>;
  fetchCodeValidateLogin: (code: string) => Promise<unknown>;
  onSignedIn: () => void;
  onAuthStepEmailSet: () => void;
}

/** Asks for the emailed code, and signs the user in as soon as its last digit is typed. */
export function AuthStepCode({
  email,
  fetchCodeRequest,
  fetchCodeValidateLogin,
  onSignedIn,
  onAuthStepEmailSet,
}: AuthStepCodeProps) {
  const intl = useIntl();
  return (
    <>
      <SectionHeader label={intl.formatMessage({ defaultMessage: 'Verify your email' })} />
      <MailedCodeInput
        email={email}
        onEmailWrong={onAuthStepEmailSet}
        sendCode={() => fetchCodeRequest(email)}
        checkCode={fetchCodeValidateLogin}
        onAccepted={onSignedIn}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid code from the email message.' })}
      />
    </>
  );
}
