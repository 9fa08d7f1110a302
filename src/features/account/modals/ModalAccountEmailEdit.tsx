import { useState } from 'react';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { AccountEmailCodeStep } from '@/features/account/sections/AccountEmailCodeStep';
import { AccountEmailStep } from '@/features/account/sections/AccountEmailStep';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';

/** Connects another address to the account, once the code that was sent there was typed. */
function ModalAccountEmailEdit() {
  const [emailWithCode, setEmailWithCode] = useState<string>();
  useTrackAmplitudePageOpenEvent('Account Email Edit Opened');
  return emailWithCode === undefined ? (
    <AccountEmailStep onCodeSent={setEmailWithCode} />
  ) : (
    <AccountEmailCodeStep email={emailWithCode} />
  );
}

export default withMiddlewareLoginRequired(ModalAccountEmailEdit);
