import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { User } from '@/data/records/user';
import type { Button3LinesProps } from '@/ui/rows/Button3Lines';
import { ButtonChatBase, useUnreadStyle } from '@/ui/rows/ButtonChatBase';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { BUTTON_3_LINES_PHOTO } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface Button3LinesChatProps extends Pick<Button3LinesProps, 'href' | 'value'> {
  isUnread: boolean;
  /** What was said last. */
  text: string | undefined;
  /** With whom. */
  user: User | undefined;
}

export function Button3LinesChat({ isUnread, text, user, ...props }: Button3LinesChatProps) {
  const name = getUserFullNameOrDeleted({ intl: useIntl(), user });
  return (
    <ButtonChatBase
      {...props}
      isUnread={isUnread}
      line1Text={name}
      iconLeftSize={BUTTON_3_LINES_PHOTO}
      renderIconLeft={({ size }) => <ButtonPhoto label={name} photoUrl={user?.photoUrl} size={size} />}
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
