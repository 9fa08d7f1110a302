import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppSelector } from '@/data/store/hooks';
import { getSearchableText, getSearchResults } from '@/data/texts/search';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import type { CatalogDefinition } from '../catalog';
import { PageBodyTileGrid } from '../tiles/PageBodyTileGrid';

interface CatalogSearchResultsProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  search?: string;
}

/** The items that match the search, out of those that the user can see. */
export function CatalogSearchResults<Item extends CatalogItem>({
  catalog,
  search = '',
}: CatalogSearchResultsProps<Item>) {
  const { organization } = useOrganizationContext();
  const items = useAppSelector((state) => catalog.selectors.selectVisible(state, organization.id));
  const found = getSearchResults(items, search, (item) => getSearchableText(catalog.getSearchTexts(item)));
  return <PageBodyTileGrid catalog={catalog} items={found} empty={<SectionItemNotFound />} />;
}
