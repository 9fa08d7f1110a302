import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { getPlainText } from '@/ui/text/getPlainText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { SectionFooterDefault, type SectionFooterProps } from './SectionFooterDefault';

/** What is wrong in a section, or to look out for. People who listen hear of it as soon as it shows. */
export function SectionFooterError({ styleColor, ...props }: SectionFooterProps) {
  const { error } = useThemeNative();
  useAnnouncement(getPlainText(props.children));
  return <SectionFooterDefault {...props} styleColor={styleColor ?? error} />;
}
