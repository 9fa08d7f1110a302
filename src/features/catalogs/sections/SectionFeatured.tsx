import type { CatalogItem } from '@/data/selectors/catalogs';
import { getScreenMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { SectionSeparator } from '@/ui/sections/SectionSeparator';
import type { CatalogDefinition } from '../catalog';
import { getSortedByUpdateDate } from '../rules/getSortedByUpdateDate';
import { TileStrip } from '../tiles/TileStrip';

interface SectionFeaturedProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  /** All items that the user can see. */
  items: Item[];
}

export function SectionFeatured<Item extends CatalogItem>({ catalog, items }: SectionFeaturedProps<Item>) {
  const { featured, getFeaturedWidth, hasLines } = catalog.tiles;
  const pageWidth = usePageWidth();
  const shown = getSortedByUpdateDate(items.filter(({ isFeatured }) => isFeatured));
  if (shown.length === 0) return null;
  return (
    <>
      <TileStrip
        catalog={catalog}
        items={shown}
        tileStyle={featured}
        itemWidth={getFeaturedWidth(pageWidth)}
        isSnapping={pageWidth <= getScreenMobileMaxWidth()}
      />
      {hasLines && <SectionSeparator styleInsetHorizontal={0} />}
    </>
  );
}
