import { useIntl } from 'react-intl';
import { getLoadErrorText } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { LoadState } from '@/data/hooks/useLoad';
import type { CatalogCategory, CatalogItem } from '@/data/selectors/catalogs';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { SectionEmptyWithHeight } from '@/ui/sections/SectionEmptyWithHeight';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { SectionLoadingWithHeight } from '@/ui/sections/SectionLoadingWithHeight';
import { SectionSeparator } from '@/ui/sections/SectionSeparator';
import { type CatalogDefinition, getCategoryRef } from '../catalog';
import { getSortedByUpdateDate } from '../rules/getSortedByUpdateDate';
import { TileStrip } from '../tiles/TileStrip';
import { getTileHeight } from '../tiles/tileStyle';

interface SectionCategoryProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  category: CatalogCategory;
  /** Items of all categories that the user can see. */
  items: Item[];
  load: LoadState;
  /** Creates an item in an empty category. Only set for administrators. */
  onCreateTap?: () => void;
}

/** A category with a horizontal list of its items, the last changed first. An empty category has the same height. */
export function SectionCategory<Item extends CatalogItem>({
  catalog,
  category,
  items,
  load,
  onCreateTap,
}: SectionCategoryProps<Item>) {
  const { icons, links, texts, tiles } = catalog;
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const itemWidth = tiles.getStripWidth(usePageWidth());
  const styleHeight = getTileHeight(tiles.strip, itemWidth);
  const shown = getSortedByUpdateDate(items.filter((item) => getCategoryRef(item) === category.id));

  const renderStrip = () => {
    if (shown.length > 0)
      return <TileStrip catalog={catalog} items={shown} tileStyle={tiles.strip} itemWidth={itemWidth} />;
    if (load.isLoading) return <SectionLoadingWithHeight styleHeight={styleHeight} />;
    if (load.error)
      return (
        <SectionEmptyWithHeight
          text={getLoadErrorText(load.error, intl, intl.formatMessage(texts.itemsFailed))}
          styleHeight={styleHeight}
        />
      );
    return (
      <SectionEmptyWithHeight
        text={intl.formatMessage(texts.noItems)}
        styleHeight={styleHeight}
        button={
          onCreateTap && (
            <ButtonBigWrapper>
              <ButtonOutlinedAndroid
                iconLeftNameAndroid={icons.createInEmptyBody}
                label={intl.formatMessage(texts.create)}
                onTap={onCreateTap}
              />
            </ButtonBigWrapper>
          )
        }
      />
    );
  };

  return (
    <>
      <SectionHeader
        isMarginTop
        label={category.title}
        buttonRight={
          <ButtonTextAndroid
            label={intl.formatMessage({ defaultMessage: 'See All' })}
            aria-label={`${intl.formatMessage({ defaultMessage: 'See All' })}, ${category.title}`}
            href={links.category(organization.id, category.id)}
          />
        }
      />
      {renderStrip()}
      {tiles.hasLines && <SectionSeparator />}
    </>
  );
}
