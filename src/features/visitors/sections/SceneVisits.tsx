import { usePlace } from '@/data/hooks/place';
import { useSelectorVisitsOfHostByOrganizationIdInRoute } from '@/data/selectors/visitors';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { fetchVisitsGet } from '../api/fetchVisitsGet';
import { PageBodyNoVisits } from './PageBodyNoVisits';
import { RowItemVisit } from './RowItemVisit';
import { VisitorList } from './VisitorList';

/** Whom the viewer expects or has received. */
export function SceneVisits({ onRegister }: { onRegister: () => void }) {
  const { organization, userRef = '' } = usePlace();
  // The list of all visitors, which opens above, keeps only as many as it has shown.
  const load = useLoadInView(fetchVisitsGet, { organizationId: organization.id, userRef });

  return (
    <VisitorList
      load={load}
      items={useSelectorVisitsOfHostByOrganizationIdInRoute()}
      renderRow={(visit) => <RowItemVisit item={visit} timezoneId={organization.timezoneId} />}
      ListEmptyComponent={<PageBodyNoVisits onRegister={onRegister} />}
    />
  );
}
