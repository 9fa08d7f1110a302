import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TextUniversalSmall, type TextUniversalSmallProps } from './TextUniversalSmall';

/** Row with secondary text, such as the time and place of an event. */
export function TextUniversalSmallVariant(props: Omit<TextUniversalSmallProps, 'styleColor'>) {
  return <TextUniversalSmall {...props} styleColor={useThemeNative().onSurfaceVariant} />;
}
