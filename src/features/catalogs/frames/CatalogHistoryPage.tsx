import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { PageBodyPaginatedList, type PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import type { CatalogDefinition } from '../catalog';

interface CatalogHistoryPageProps<Item extends CatalogItem, Entry extends { id: string }> {
  catalog: CatalogDefinition<Item>;
  eventName: string;
  history: PaginatedListDefinition<Entry, { organizationRef: string }>;
}

/** The page with all applications or orders at a location, for administrators. */
export function CatalogHistoryPage<Item extends CatalogItem, Request extends { id: string }>({
  catalog,
  eventName,
  history,
}: CatalogHistoryPageProps<Item, Request>) {
  useTrackAmplitudePageOpenEvent(eventName);
  const intl = useIntl();
  const { isAdmin, organization } = useOrganizationContext();

  const renderBody = () => {
    if (!organization[catalog.switchField]) return <PageBodyErrorNoPermission />;
    if (!isAdmin) return <PageBodyNoAccess />;
    return <PageBodyPaginatedList {...history} filters={{ organizationRef: organization.id }} />;
  };
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(catalog.texts.history)} />
      {renderBody()}
    </>
  );
}
