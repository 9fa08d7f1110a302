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
  /** Undefined until the bookings are loaded. */
  availabilityText: string | undefined;
  /** Whether the desk has enough available seats. */
  isAvailable: boolean;
  price: string | undefined;
  href: string;
  onInformationTap: () => void;
}

/** Height at the default font scale. */
export const BUTTON_DESK_HEIGHT = 100;

/** Card of a desk. Opens the desk, and has a button for its details. */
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
