import { Text, type TextProps } from 'react-native';
import { openURLWithSystem } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { clickOnKey } from './clickOnKey';

export interface ActionLinkProps extends Omit<TextProps, 'onPress' | 'disabled'> {
  /** Runs first; then the link opens. */
  onTap?: () => void;
  href?: string;
  /** Opens an address that is no page of the app. */
  hrefOpenMobile?: (href: string) => void;
  isDisabled?: boolean;
  styleColor?: string;
}

/** Tappable text, which may stand inside a longer text. */
export function ActionLink({
  onTap,
  href,
  hrefOpenMobile = openURLWithSystem,
  isDisabled = false,
  style,
  styleColor,
  ...textProps
}: ActionLinkProps) {
  const theme = useThemeNative();
  const navigation = useNavigation();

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
      {...(href ? clickOnKey('Enter') : clickOnKey('Enter', ' '))}
      role={href ? 'link' : 'button'}
      onPress={follow}
      style={coloredStyle}
    />
  );
}
