import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorVisitsOfHostByOrganizationIdInRoute } from '@/data/selectors/visitors';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { fetchVisitsGet } from '../api/fetchVisitsGet';
import { PageBodyNoVisits } from './PageBodyNoVisits';
import { RowItemVisit } from './RowItemVisit';
import { VisitorList } from './VisitorList';

/** Whom the viewer expects or has received. */
export function SceneVisits({ onRegister }: { onRegister: () => void }) {
  const { organization, userRef = '' } = useOrganizationContext();
  // The list of all visitors, which opens above, keeps only as many as it has shown.
  const load = useLoadOnFocus(fetchVisitsGet, { organizationId: organization.id, userRef });

  return (
    <VisitorList
      load={load}
      items={useSelectorVisitsOfHostByOrganizationIdInRoute()}
      renderRow={(visit) => <RowItemVisit item={visit} timezoneId={organization.timezoneId} />}
      ListEmptyComponent={<PageBodyNoVisits onRegister={onRegister} />}
    />
  );
}
