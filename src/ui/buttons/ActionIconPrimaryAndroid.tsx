import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionIconAndroid, type ActionIconProps } from './ActionIconAndroid';

/** The send button of input bars, and the arrows of date bars. */
export function ActionIconPrimaryAndroid(props: Omit<ActionIconProps, 'color'>) {
  return <ActionIconAndroid {...props} color={useThemeNative().primary} />;
}
