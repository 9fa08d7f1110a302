import { Platform, Text, type TextProps } from 'react-native';
import { openURLExternally } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getClickOnKeyProps } from './getClickOnKeyProps';

export interface ActionLinkProps extends Omit<TextProps, 'onPress' | 'disabled' | 'role'> {
  /** Called before `href` opens. */
  onTap?: () => void;
  href?: string;
  /** Opens URLs that aren't pages of the app. */
  hrefOpenMobile?: (href: string) => void;
  isDisabled?: boolean;
  /**
   * Set it if the default doesn't fit: browsers don't wrap the text of a "button", and on Android only a "link" can be
   * focused inside a text.
   */
  role?: 'button' | 'link';
  styleColor?: string;
}

/** Tappable text. Can be nested in a longer text. */
export function ActionLink({
  onTap,
  href,
  hrefOpenMobile = openURLExternally,
  isDisabled = false,
  role: ownRole,
  style,
  styleColor,
  ...textProps
}: ActionLinkProps) {
  const theme = useThemeNative();
  const navigation = useNavigation();
  const role = ownRole ?? (href || Platform.OS === 'android' ? 'link' : 'button');

  if (isDisabled) return <Text {...textProps} aria-disabled style={[style, { color: theme.onSurface38 }]} />;

  const coloredStyle = [style, { color: styleColor ?? theme.onBackground }];
  if (!onTap && !href) return <Text {...textProps} style={coloredStyle} />;

  const follow = () => {
    onTap?.();
    if (href) navigation.navigateHref({ href, hrefOpenMobile });
  };

  return (
    <Text
      {...textProps}
      {...(role === 'link' ? getClickOnKeyProps('Enter') : getClickOnKeyProps('Enter', ' '))}
      role={role}
      onPress={follow}
      style={coloredStyle}
    />
  );
}
