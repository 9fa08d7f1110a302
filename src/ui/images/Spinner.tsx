import { useContext } from 'react';
import { IntlContext, type IntlShape } from 'react-intl';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Loading spinner with a label for screen readers. In buttons, use their `isLoading` instead. */
export function Spinner(props: ActivityIndicatorProps) {
  const theme = useThemeNative();
  // Undefined for the first spinner, which is rendered before the translations have loaded.
  const intl: IntlShape | undefined = useContext(IntlContext);
  const label = intl ? intl.formatMessage({ defaultMessage: 'Loading' }) : undefined;
  return <ActivityIndicator color={theme.onBackground} accessibilityLabel={label} {...props} />;
}
