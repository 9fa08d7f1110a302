import { Platform, Text, type TextProps } from 'react-native';
import { openURLWithSystem } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getClickOnKeyProps } from './getClickOnKeyProps';

export interface ActionLinkProps extends Omit<TextProps, 'onPress' | 'disabled' | 'role'> {
  /** Runs first; then the link opens. */
  onTap?: () => void;
  href?: string;
  /** Opens an address that is no page of the app. */
  hrefOpenMobile?: (href: string) => void;
  isDisabled?: boolean;
  /** Browsers don't break the lines of a "button", and Android finds only a "link" inside a sentence. */
  role?: 'button' | 'link';
  styleColor?: string;
}

/** Tappable text, which may stand inside a longer text. */
export function ActionLink({
  onTap,
  href,
  hrefOpenMobile = openURLWithSystem,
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
