import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TextUniversalSmall, type TextUniversalSmallProps } from './TextUniversalSmall';

export function TextUniversalSmallError(props: Omit<TextUniversalSmallProps, 'styleColor'>) {
  return <TextUniversalSmall {...props} styleColor={useThemeNative().error} />;
}
