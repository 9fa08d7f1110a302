import { StyleSheet } from 'react-native';
import { FittingText } from '@/platform/fittingText';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { IconPaymentFailed } from '@/ui/images/IconPaymentFailed';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { BadgeDot } from '@/ui/text/BadgeDot';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { CardFilledAndroid } from './CardFilledAndroid';
import { useHomeColors } from './useHomeColors';

interface ButtonFeatureBoxProps {
  href: string;
  iconNameAndroid: MaterialIconName;
  label: string;
  /** How much waits there. */
  badgeLabel?: number;
  isBadgeDot?: boolean;
  /** An invoice there could not be charged, which shows in place of any other mark. */
  isPaymentFailed?: boolean;
}

const RADIUS = 20;

/** Opens one area of a location. */
export function ButtonFeatureBox({
  href,
  iconNameAndroid,
  label,
  badgeLabel = 0,
  isBadgeDot = false,
  isPaymentFailed = false,
}: ButtonFeatureBoxProps) {
  const { card, onCard } = useHomeColors();

  return (
    <CardFilledAndroid styleBorderRadius={RADIUS} style={[styles.card, { backgroundColor: card }]}>
      <TouchableRipple label={null} href={href} color={onCard} style={styles.row}>
        <MaterialIcon name={iconNameAndroid} size={20} color={onCard} />
        <FittingText style={[styles.label, { color: onCard }]}>{label}</FittingText>
        {isPaymentFailed && <IconPaymentFailed size={20} />}
        {!isPaymentFailed && isBadgeDot && <BadgeDot />}
        {!isPaymentFailed && badgeLabel > 0 && <BadgeNumber label={badgeLabel} />}
      </TouchableRipple>
    </CardFilledAndroid>
  );
}

const styles = StyleSheet.create({
  card: { margin: 4 },
  /** Narrow enough for the longest label and its mark on a small phone. */
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 10,
    paddingRight: 8,
    borderRadius: RADIUS,
  },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, flex: 1 },
});
