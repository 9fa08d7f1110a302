import { useIntl } from 'react-intl';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonContact, type ButtonContactProps } from './ButtonContact';

export interface ButtonChatProps extends Omit<ButtonContactProps, 'iconNameAndroid' | 'label' | 'href' | 'isDisabled'> {
  /** The user to chat with. */
  userId: string | undefined;
}

export function ButtonChat({ userId, ...props }: ButtonChatProps) {
  const intl = useIntl();
  return (
    <ButtonContact
      {...props}
      iconNameAndroid="chat"
      label={intl.formatMessage({ id: 'chat-action', defaultMessage: 'Chat' })}
      href={userId && getPageLink('/suite/chats/:userId', { userId })}
      isDisabled={!userId}
    />
  );
}
