import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyErrorNoPermission } from '@/ui/pages/PageBodyErrorNoPermission';
import { type History, PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';
import type { Catalog } from '../catalog';

interface CatalogHistoryProps<Item extends CatalogItem, Asked extends { id: string }> {
  catalog: Catalog<Item>;
  eventName: string;
  history: History<Asked, { organizationRef: string }>;
}

/** All that people have applied for, or ordered, at a location. For its administrators. */
export function CatalogHistory<Item extends CatalogItem, Asked extends { id: string }>({
  catalog,
  eventName,
  history,
}: CatalogHistoryProps<Item, Asked>) {
  useTrackAmplitudePageOpenEvent(eventName);
  const intl = useIntl();
  const { isAdmin, organization } = usePlace();

  const renderBody = () => {
    if (!organization[catalog.switchField]) return <PageBodyErrorNoPermission />;
    if (!isAdmin) return <PageBodyRefused />;
    return <PageBodyPagedList {...history} filters={{ organizationRef: organization.id }} />;
  };
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(catalog.texts.history)} />
      {renderBody()}
    </>
  );
}
