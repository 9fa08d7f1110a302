import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionIconAndroid, type ActionIconProps } from './ActionIconAndroid';

export function ActionIconPrimaryAndroid(props: Omit<ActionIconProps, 'color'>) {
  return <ActionIconAndroid {...props} color={useThemeNative().primary} />;
}
