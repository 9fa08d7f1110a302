import { useState } from 'react';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { AccountEmailCodeStep } from '@/features/account/sections/AccountEmailCodeStep';
import { AccountEmailStep } from '@/features/account/sections/AccountEmailStep';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

/** Changes the user's email address in two steps: the new address, then the code that was sent there. */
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
