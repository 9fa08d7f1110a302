import { useSelectorNetwork } from '@/data/selectors/network';
import { ButtonChat, type ButtonChatProps } from './ButtonChat';
import { ButtonEmail } from './ButtonEmail';
import { ButtonPhoneNumber } from './ButtonPhoneNumber';
import { SectionGroupContactInfo } from './SectionGroupContactInfo';

interface SectionGroupContactInfoUserProps {
  chat?: ButtonChatProps;
  email?: string;
  phoneNumber?: string;
}

export function SectionGroupContactInfoUser({ chat, email, phoneNumber }: SectionGroupContactInfoUserProps) {
  const { chatsEnabled } = useSelectorNetwork();
  return (
    <SectionGroupContactInfo>
      {chat && chatsEnabled && <ButtonChat {...chat} />}
      <ButtonPhoneNumber value={phoneNumber} />
      <ButtonEmail value={email} />
    </SectionGroupContactInfo>
  );
}
