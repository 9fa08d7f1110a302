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
  /** Shown below the description. */
  children?: ReactNode;
  /** Related items, shown as tiles at the end of the page. */
  others?: Item[];
  /** Stays at the bottom of the screen while the page is scrolled. */
  button?: ReactNode;
}

/** The image and description of a benefit or product, with custom content below. */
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
