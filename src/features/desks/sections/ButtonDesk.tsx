import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getNextImage } from '@/ui/images/getNextImage';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface ButtonDeskProps {
  title: string;
  imageUrl: string | undefined;
  /** Nothing while nobody knows. */
  availabilityText: string | undefined;
  /** There is what somebody looks for. */
  isAvailable: boolean;
  price: string | undefined;
  href: string;
  onInformationTap: () => void;
}

/** At the usual text size. */
export const BUTTON_DESK_HEIGHT = 100;

/** The card of a desk. It leads to the desk, its icon to all that is to know of it. */
export function ButtonDesk({
  title,
  imageUrl,
  availabilityText = '',
  isAvailable,
  price,
  href,
  onInformationTap,
}: ButtonDeskProps) {
  const intl = useIntl();
  const styles = useStyles();
  const domain = useSelectorNetworkDomain();
  return (
    <CardViewAndroid style={styles.card}>
      <TouchableRipple label={null} href={href} isRippleInFront style={styles.link}>
        <ProgressiveImage url={getNextImage(imageUrl, { domain, w: 400 })} styleWidth={100} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={2} style={[styles.detail, isAvailable && styles.available]}>
            {availabilityText}
          </Text>
          {price && (
            <Text numberOfLines={2} style={styles.detail}>
              {price}
            </Text>
          )}
        </View>
      </TouchableRipple>
      <ActionIconPrimaryAndroid
        label={`${title}, ${intl.formatMessage({ defaultMessage: 'Information' })}`}
        iconNameAndroid="info-outline"
        onTap={onInformationTap}
        style={styles.information}
      />
    </CardViewAndroid>
  );
}

const useStyles = makeStyles((theme) => ({
  card: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  link: { flex: 1, flexDirection: 'row', alignSelf: 'stretch' },
  picture: { height: '100%' },
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingLeft: 16 },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  detail: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
  available: { color: theme.successText },
  information: { marginHorizontal: 8 },
}));
