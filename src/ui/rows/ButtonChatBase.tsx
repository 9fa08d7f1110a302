import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { Button3Lines, type Button3LinesProps } from './Button3Lines';

interface ButtonChatBaseProps extends Button3LinesProps {
  isUnread: boolean;
}

/** Row for a chat or ticket. */
export function ButtonChatBase({ isUnread, ...props }: ButtonChatBaseProps) {
  const intl = useIntl();
  const style = useUnreadStyle(isUnread);
  // Screen readers don't announce that a text is bold, so add "New" to its label.
  const getUnreadLabelProps = (value: string | number) =>
    isUnread && ({ role: 'img', 'aria-label': `${value}, ${intl.formatMessage({ defaultMessage: 'New' })}` } as const);
  return (
    <Button3Lines
      line1StyleColor={style.color}
      line1Style={{ fontFamily: style.fontFamily, fontWeight: style.fontWeight }}
      renderValue={(value) => (
        <Text
          {...getUnreadLabelProps(value)}
          numberOfLines={1}
          style={[fontMaterialStyles.textAppearanceBodySmall, style]}
        >
          {value}
        </Text>
      )}
      {...props}
    />
  );
}

/** Returns a text style that highlights unread items. */
export function useUnreadStyle(isUnread: boolean) {
  const theme = useThemeNative();
  const { fontFamily, fontWeight } =
    fontMaterialStyles[isUnread ? 'textAppearanceTitleMedium' : 'textAppearanceBodyMedium'];
  return { color: isUnread ? theme.onBackground : theme.onSurfaceVariant, fontFamily, fontWeight };
}
