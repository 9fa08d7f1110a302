import type { ReactNode } from 'react';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { CoverImage } from '@/ui/images/CoverImage';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageColumn } from '@/ui/pages/PageColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextDescription } from '@/ui/text/TextDescription';
import type { CatalogDefinition } from '../catalog';
import { PageBodyTileGrid } from '../tiles/PageBodyTileGrid';

interface CatalogItemBodyProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  item: Item;
  /** Below the description. */
  children?: ReactNode;
  /** Tiles at the end of the page. */
  others?: Item[];
  /** Stays in sight at the foot of the page. */
  button?: ReactNode;
}

/** What a benefit or a product looks like, and is. */
export function CatalogItemBody<Item extends CatalogItem>({
  catalog,
  item,
  children,
  others = [],
  button,
}: CatalogItemBodyProps<Item>) {
  const { coverUrl, description, id, locale, title } = item;
  const body = (
    <PageBodyTileGrid
      catalog={catalog}
      items={others}
      header={
        <PageColumn>
          <CoverImage url={coverUrl} />
          <SectionHeader label={title} headerIsLarge />
          {!isStringTrimmedEmpty(description) && (
            <SectionGroup isIndented={false}>
              <TextDescription
                locale={locale}
                fetchTranslation={(readerLocale) => catalog.calls.getTranslation({ id, locale: readerLocale })}
              >
                {description}
              </TextDescription>
            </SectionGroup>
          )}
          {children}
        </PageColumn>
      }
    />
  );
  if (!button) return body;
  return (
    <PageBodySafeAreaViewColumn
      edges={['left', 'right', 'bottom']}
      footer={
        <PageColumn>
          <ButtonBigWrapperWithPadding8>{button}</ButtonBigWrapperWithPadding8>
        </PageColumn>
      }
    >
      {body}
    </PageBodySafeAreaViewColumn>
  );
}
