import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { SectionFooterDefault, type SectionFooterProps } from './SectionFooterDefault';

export function SectionFooterError(props: Omit<SectionFooterProps, 'styleColor'>) {
  return <SectionFooterDefault {...props} styleColor={useThemeNative().error} />;
}
