import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { getPlainText } from '@/ui/text/getPlainText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { SectionFooterDefault, type SectionFooterProps } from './SectionFooterDefault';

/** What is wrong in a section. People who listen hear of it as soon as it shows. */
export function SectionFooterError(props: Omit<SectionFooterProps, 'styleColor'>) {
  useAnnouncement(getPlainText(props.children));
  return <SectionFooterDefault {...props} styleColor={useThemeNative().error} />;
}
