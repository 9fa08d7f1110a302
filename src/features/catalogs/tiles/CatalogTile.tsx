import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { CatalogDefinition } from '../catalog';
import { getTileTextHeight, type TileStyle } from './tileStyle';

interface CatalogTileProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  item: Item;
  tileStyle: TileStyle;
  /** Including the margins. */
  width: number;
}

/** A benefit or product as a tile: its image, title and subtitle, with a link to its page. */
export function CatalogTile<Item extends CatalogItem>({ catalog, item, tileStyle, width }: CatalogTileProps<Item>) {
  const styles = useStyles();
  const intl = useIntl();
  const { organization, roleType } = useOrganizationContext();
  const { isCentered, isTextBelowCard, marginHorizontal, marginVertical, textPadding, titleStyle } = tileStyle;
  const href = catalog.links.item(organization.id, item.id);
  const margin = { marginHorizontal, marginVertical };
  const line = { numberOfLines: isCentered ? 2 : 1 };

  const picture = <ProgressiveImage url={item.coverUrl} styleAspectRatio={2} />;
  const texts = (
    <View
      style={[isCentered ? styles.middle : styles.ends, textPadding, { height: getTileTextHeight(tileStyle, width) }]}
    >
      <Text {...line} style={[titleStyle, styles.title, isCentered && styles.centered]}>
        {item.title}
      </Text>
      <Text {...line} style={[styles.subtitle, isCentered && styles.centered]}>
        {catalog.getTileSubtitle(item, { intl, organization, roleType })}
      </Text>
    </View>
  );

  if (isTextBelowCard)
    return (
      <TouchableRipple label={null} href={href} isRippleHidden style={margin}>
        <CardViewAndroid>{picture}</CardViewAndroid>
        {texts}
      </TouchableRipple>
    );
  return (
    <CardViewAndroid style={[styles.card, margin]}>
      <TouchableRipple label={null} href={href} isRippleInFront>
        {picture}
        {texts}
      </TouchableRipple>
    </CardViewAndroid>
  );
}

const useStyles = makeStyles((theme) => ({
  card: { borderRadius: 8 },
  ends: { justifyContent: 'space-between' },
  middle: { justifyContent: 'center' },
  centered: { paddingVertical: 2, textAlign: 'center' },
  title: { color: theme.onBackground },
  subtitle: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
}));
