import { useContext } from 'react';
import { IntlContext, type IntlShape } from 'react-intl';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Turns while something loads, and says so. Inside a button the button itself tells: see `isLoading` there. */
export function ProgressCircle(props: ActivityIndicatorProps) {
  const theme = useThemeNative();
  // The first one turns before there are any texts.
  const intl: IntlShape | undefined = useContext(IntlContext);
  const label = intl ? intl.formatMessage({ defaultMessage: 'Loading' }) : undefined;
  return <ActivityIndicator color={theme.onBackground} accessibilityLabel={label} {...props} />;
}
