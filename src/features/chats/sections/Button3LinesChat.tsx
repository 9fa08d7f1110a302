import { Text } from 'react-native';
import type { Button3LinesProps } from '@/ui/rows/Button3Lines';
import { ButtonChatBase, useUnreadStyle } from '@/ui/rows/ButtonChatBase';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { BUTTON_3_LINES_PHOTO } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface Button3LinesChatProps extends Pick<Button3LinesProps, 'href' | 'value'> {
  isUnread: boolean;
  /** The last message. */
  text: string | undefined;
  /** Name of the other user. */
  name: string | undefined;
  photoUrl: string | undefined;
}

export function Button3LinesChat({ isUnread, text, name, photoUrl, ...props }: Button3LinesChatProps) {
  return (
    <ButtonChatBase
      {...props}
      isUnread={isUnread}
      line1Text={name}
      iconLeftSize={BUTTON_3_LINES_PHOTO}
      renderIconLeft={({ size }) => <ButtonPhoto label={name} photoUrl={photoUrl} size={size} />}
      secondaryContainer={
        <Text
          numberOfLines={2}
          style={[fontMaterialStyles.textAppearanceBodySmall, { lineHeight: 20 }, useUnreadStyle(isUnread)]}
        >
          {text}
        </Text>
      }
    />
  );
}
