import { useSelectorNetwork } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { ButtonChat, type ButtonChatProps } from './ButtonChat';
import { ButtonEmail } from './ButtonEmail';
import { ButtonPhoneNumber } from './ButtonPhoneNumber';
import { SectionGroupContactInfo } from './SectionGroupContactInfo';

interface SectionGroupContactInfoUserProps {
  chat?: ButtonChatProps;
  email?: string;
  phoneNumber?: string;
}

/** Contact buttons of a user. The chat button is hidden for the signed-in user. */
export function SectionGroupContactInfoUser({ chat, email, phoneNumber }: SectionGroupContactInfoUserProps) {
  const { chatsEnabled } = useSelectorNetwork();
  const userRef = useSelectorUserRef();
  const isSelf = userRef !== undefined && chat?.userId === userRef;
  return (
    <SectionGroupContactInfo>
      {chat && chatsEnabled && !isSelf && <ButtonChat {...chat} />}
      <ButtonPhoneNumber value={phoneNumber} />
      <ButtonEmail value={email} />
    </SectionGroupContactInfo>
  );
}
