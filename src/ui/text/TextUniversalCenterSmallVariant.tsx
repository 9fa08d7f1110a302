import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TextUniversalCenterSmall, type TextUniversalCenterSmallProps } from './TextUniversalCenterSmall';

export function TextUniversalCenterSmallVariant(props: Omit<TextUniversalCenterSmallProps, 'styleColor'>) {
  return <TextUniversalCenterSmall {...props} styleColor={useThemeNative().onSurfaceVariant} />;
}
