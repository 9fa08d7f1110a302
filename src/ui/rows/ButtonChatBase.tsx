import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { Button3Lines, type Button3LinesProps } from './Button3Lines';

interface ButtonChatBaseProps extends Button3LinesProps {
  /** Something in it is new to the reader. */
  isUnread: boolean;
}

/** The row of a conversation: a chat or a ticket. */
export function ButtonChatBase({ isUnread, ...props }: ButtonChatBaseProps) {
  const intl = useIntl();
  const style = useUnreadStyle(isUnread);
  // Who listens doesn't notice that the texts are bold.
  const getSpoken = (value: string | number) =>
    isUnread && ({ role: 'img', 'aria-label': `${value}, ${intl.formatMessage({ defaultMessage: 'New' })}` } as const);
  return (
    <Button3Lines
      line1StyleColor={style.color}
      line1Style={{ fontFamily: style.fontFamily, fontWeight: style.fontWeight }}
      renderValue={(value) => (
        <Text {...getSpoken(value)} numberOfLines={1} style={[fontMaterialStyles.textAppearanceBodySmall, style]}>
          {value}
        </Text>
      )}
      {...props}
    />
  );
}

/** What is new stands out from the rest. */
export function useUnreadStyle(isUnread: boolean) {
  const theme = useThemeNative();
  const { fontFamily, fontWeight } =
    fontMaterialStyles[isUnread ? 'textAppearanceTitleMedium' : 'textAppearanceBodyMedium'];
  return { color: isUnread ? theme.onBackground : theme.onSurfaceVariant, fontFamily, fontWeight };
}
