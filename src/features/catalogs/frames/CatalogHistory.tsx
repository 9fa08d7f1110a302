import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { type HistoryListDefinition, PageBodyPaginatedList } from '@/ui/pages/PageBodyPaginatedList';
import type { CatalogDefinition } from '../catalog';

interface CatalogHistoryProps<Item extends CatalogItem, Asked extends { id: string }> {
  catalog: CatalogDefinition<Item>;
  eventName: string;
  history: HistoryListDefinition<Asked, { organizationRef: string }>;
}

/** All that people have applied for, or ordered, at a location. For its administrators. */
export function CatalogHistory<Item extends CatalogItem, Asked extends { id: string }>({
  catalog,
  eventName,
  history,
}: CatalogHistoryProps<Item, Asked>) {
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
