import { Text, View } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { IconWarningUniversal } from '@/ui/images/IconWarningUniversal';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { BadgeDot } from '@/ui/text/BadgeDot';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { CardFilledAndroid } from './CardFilledAndroid';
import { useHomeColors } from './useHomeColors';

interface ButtonFeatureBoxProps {
  href: string;
  iconNameAndroid: MaterialIconName;
  label: string;
  /** How much waits there. */
  badgeLabel?: number;
  isBadgeDot?: boolean;
  /** Shows that something needs the user, in place of any other mark. */
  isWarning?: boolean;
}

/** Opens one area of a location. */
export function ButtonFeatureBox({
  href,
  iconNameAndroid,
  label,
  badgeLabel = 0,
  isBadgeDot = false,
  isWarning = false,
}: ButtonFeatureBoxProps) {
  const styles = useStyles();
  const { card, onCard } = useHomeColors();

  return (
    <CardFilledAndroid styleBorderRadius={20} style={[styles.card, { backgroundColor: card }]}>
      <TouchableRipple label={null} href={href} color={onCard} style={styles.row}>
        <MaterialIcon name={iconNameAndroid} size={20} color={onCard} />
        <Text numberOfLines={1} ellipsizeMode="clip" style={[styles.label, { color: onCard }]}>
          {label}
        </Text>
        {isWarning ? (
          <IconWarningUniversal size={20} />
        ) : (
          <View style={styles.badges}>
            {isBadgeDot && <BadgeDot />}
            {badgeLabel > 0 && <BadgeNumber label={badgeLabel} />}
          </View>
        )}
      </TouchableRipple>
    </CardFilledAndroid>
  );
}

const useStyles = makeStyles(() => ({
  card: { margin: 4 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 10 },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, flex: 1, marginLeft: 8, marginRight: 2 },
  badges: { flexDirection: 'row', alignItems: 'center' },
}));
