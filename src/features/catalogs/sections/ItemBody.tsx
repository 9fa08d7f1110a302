import type { ReactNode } from 'react';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { Cover } from '@/ui/images/Cover';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageColumn } from '@/ui/pages/PageColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextDescription } from '@/ui/text/TextDescription';
import type { Catalog } from '../catalog';
import { PageBodyTiles } from '../tiles/PageBodyTiles';

interface ItemBodyProps<Item extends CatalogItem> {
  catalog: Catalog<Item>;
  item: Item;
  /** Below the description. */
  children?: ReactNode;
  /** Tiles at the end of the page. */
  others?: Item[];
  /** Stays in sight at the foot of the page. */
  button?: ReactNode;
}

/** What a benefit or a product looks like, and is. */
export function ItemBody<Item extends CatalogItem>({
  catalog,
  item,
  children,
  others = [],
  button,
}: ItemBodyProps<Item>) {
  const { coverUrl, description, id, locale, title } = item;
  const body = (
    <PageBodyTiles
      catalog={catalog}
      items={others}
      header={
        <PageColumn>
          <Cover url={coverUrl} />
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
      foot={
        <PageColumn>
          <ButtonBigWrapperWithPadding8>{button}</ButtonBigWrapperWithPadding8>
        </PageColumn>
      }
    >
      {body}
    </PageBodySafeAreaViewColumn>
  );
}
