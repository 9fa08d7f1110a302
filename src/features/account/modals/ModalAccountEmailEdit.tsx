import { useState } from 'react';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { AccountEmailCodeStep } from '@/features/account/sections/AccountEmailCodeStep';
import { AccountEmailStep } from '@/features/account/sections/AccountEmailStep';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

/** Connects another address to the account, once the code that was sent there was typed. */
function ModalAccountEmailEdit() {
  const [typedEmail, setTypedEmail] = useState('');
  const [isCodeSent, setIsCodeSent] = useState(false);
  useTrackAmplitudePageOpenEvent('Account Email Edit Opened');
  return isCodeSent ? (
    <AccountEmailCodeStep email={typedEmail} onEmailWrong={() => setIsCodeSent(false)} />
  ) : (
    <AccountEmailStep
      typedEmail={typedEmail}
      onCodeSent={(email) => {
        setTypedEmail(email);
        setIsCodeSent(true);
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalAccountEmailEdit);
