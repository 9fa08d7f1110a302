import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

interface PageBodyResultProps extends Pick<SectionNoDataProps, 'image' | 'largeTitle' | 'title' | 'button'> {
  text?: string;
}

/** Replaces a form with the result of submitting it. Announced by screen readers. */
export function PageBodyResult(props: PageBodyResultProps) {
  useAnnouncement([props.largeTitle, props.title, props.text].filter(Boolean).join(' '));
  return <PageBodyNoData {...props} />;
}
