import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';

/** Administrators see the lists of a community as tables where the screen is wide enough. */
export function useIsTable(): boolean {
  const { isAdmin } = useOrganizationContext();
  return usePageWidth() > getMediaMobileMaxWidth() && isAdmin;
}
