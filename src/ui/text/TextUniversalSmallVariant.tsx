import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TextUniversalSmall, type TextUniversalSmallProps } from './TextUniversalSmall';

/** A line beside the main thing: where and when something takes place. */
export function TextUniversalSmallVariant(props: Omit<TextUniversalSmallProps, 'styleColor'>) {
  return <TextUniversalSmall {...props} styleColor={useThemeNative().onSurfaceVariant} />;
}
