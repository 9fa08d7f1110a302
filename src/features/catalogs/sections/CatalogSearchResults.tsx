import { getSearchLabel, getSearchResults } from '@/data/helpers/search';
import { usePlace } from '@/data/hooks/place';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppSelector } from '@/data/store/hooks';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import type { Catalog } from '../catalog';
import { PageBodyTiles } from '../tiles/PageBodyTiles';

interface CatalogSearchResultsProps<Item extends CatalogItem> {
  catalog: Catalog<Item>;
  search?: string;
}

/** What the viewer may see and is looking for. */
export function CatalogSearchResults<Item extends CatalogItem>({
  catalog,
  search = '',
}: CatalogSearchResultsProps<Item>) {
  const { organization } = usePlace();
  const items = useAppSelector((state) => catalog.selectors.selectVisible(state, organization.id));
  const found = getSearchResults(items, search, (item) => getSearchLabel(catalog.getSearchTexts(item)));
  return <PageBodyTiles catalog={catalog} items={found} empty={<SectionItemNotFound />} />;
}
