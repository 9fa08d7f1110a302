import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';

/** Whether lists are shown as tables: for administrators, on wide screens. */
export function useIsTableLayout(): boolean {
  const { isAdmin } = useOrganizationContext();
  return usePageWidth() > getMediaMobileMaxWidth() && isAdmin;
}
