import type { ReactNode } from 'react';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextDescription } from '@/ui/text/TextDescription';
import { type ImageViewerOpener, withImageViewer } from '@/ui/viewer/withImageViewer';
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
function ItemBodyWithViewer<Item extends CatalogItem>({
  catalog,
  item,
  children,
  others = [],
  button,
  onImageOpenTap,
}: ItemBodyProps<Item> & ImageViewerOpener) {
  const { coverUrl, description, id, locale, title } = item;
  const body = (
    <PageBodyTiles
      catalog={catalog}
      items={others}
      header={
        <>
          <FlexboxRowCentered>
            <ProgressiveImage
              alt={title}
              url={coverUrl}
              styleAspectRatio={2}
              styleMaxWidth={getMediaMobileMaxWidth()}
              {...(coverUrl && { onTap: () => onImageOpenTap({ media: [{ url: coverUrl }] }) })}
            />
          </FlexboxRowCentered>
          {description?.trim() && (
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
        </>
      }
    />
  );
  if (!button) return body;
  return (
    <PageBodySafeAreaViewColumn edges={['bottom']}>
      {body}
      <ButtonBigWrapperWithPadding8>{button}</ButtonBigWrapperWithPadding8>
    </PageBodySafeAreaViewColumn>
  );
}

export const ItemBody = withImageViewer(ItemBodyWithViewer) as <Item extends CatalogItem>(
  props: ItemBodyProps<Item>,
) => ReactNode;
