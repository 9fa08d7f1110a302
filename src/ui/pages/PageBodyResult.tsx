import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

interface PageBodyResultProps extends Pick<SectionNoDataProps, 'image' | 'largeTitle' | 'title' | 'button'> {
  text?: string;
}

/** How something has ended, in the place of the form that began it. People who listen hear it. */
export function PageBodyResult(props: PageBodyResultProps) {
  useAnnouncement([props.largeTitle, props.title, props.text].filter(Boolean).join(' '));
  return <PageBodyNoData {...props} />;
}
