import { usePlace } from '@/data/hooks/place';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';

/** Administrators see the lists of a community as tables where the screen is wide enough. */
export function useIsTable(): boolean {
  const { isAdmin } = usePlace();
  return usePageWidth() > getMediaMobileMaxWidth() && isAdmin;
}
