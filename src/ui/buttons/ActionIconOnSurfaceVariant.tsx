import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { ActionIconAndroid, type ActionIconProps } from './ActionIconAndroid';

export function ActionIconOnSurfaceVariant(props: Omit<ActionIconProps, 'color'>) {
  return <ActionIconAndroid {...props} color={useThemeNative().onSurfaceVariant} />;
}
