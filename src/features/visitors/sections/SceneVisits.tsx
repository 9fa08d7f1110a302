import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorVisitsOfHostInRoute } from '@/data/selectors/visitors';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { fetchVisitsGet } from '../api/fetchVisitsGet';
import { PageBodyNoVisits } from './PageBodyNoVisits';
import { RowItemVisit } from './RowItemVisit';
import { VisitorList } from './VisitorList';

/** The visits whose host is the signed-in user. */
export function SceneVisits({ onRegister }: { onRegister: () => void }) {
  const { organization, userRef = '' } = useOrganizationContext();
  // Refetch on focus, because the list of all visitors only keeps the visits that it has loaded in the store.
  const load = useLoadOnFocus(fetchVisitsGet, { organizationId: organization.id, userRef });

  return (
    <VisitorList
      load={load}
      items={useSelectorVisitsOfHostInRoute()}
      renderRow={(visit) => <RowItemVisit item={visit} timezoneId={organization.timezoneId} />}
      ListEmptyComponent={<PageBodyNoVisits onRegister={onRegister} />}
    />
  );
}
