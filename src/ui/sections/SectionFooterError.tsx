import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { getPlainText } from '@/ui/text/getPlainText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { SectionFooterDefault, type SectionFooterProps } from './SectionFooterDefault';

/** Error or warning below a section. Announced by screen readers when it appears. */
export function SectionFooterError({ styleColor, ...props }: SectionFooterProps) {
  const { error } = useThemeNative();
  useAnnouncement(getPlainText(props.children));
  return <SectionFooterDefault {...props} styleColor={styleColor ?? error} />;
}
