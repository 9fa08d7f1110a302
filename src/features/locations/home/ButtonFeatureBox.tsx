import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { IconPaymentFailed } from '@/ui/images/IconPaymentFailed';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { BadgeDot } from '@/ui/text/BadgeDot';
import { BadgeNumber } from '@/ui/text/BadgeNumber';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import type { FeatureBox } from './featureBoxes';
import type { HomeColors } from './useHomeColors';

interface ButtonFeatureBoxProps {
  box: FeatureBox;
  organizationId: string;
  colors: HomeColors;
  /** Number of new items in the feature. */
  badgeNumber: number;
  /** Whether an invoice could not be charged. If so, this is shown instead of the badge. */
  isPaymentFailed: boolean;
}

/** Box on the home page that opens a feature of a location, such as the rooms. */
export function ButtonFeatureBox({
  box,
  organizationId,
  colors: { card, onCard },
  badgeNumber,
  isPaymentFailed,
}: ButtonFeatureBoxProps) {
  const intl = useIntl();

  const renderMark = () => {
    if (isPaymentFailed) return <IconPaymentFailed size={20} />;
    if (badgeNumber === 0) return null;
    return box.isBadgeDot ? <BadgeDot /> : <BadgeNumber label={badgeNumber} />;
  };

  return (
    <View style={[styles.card, { backgroundColor: card }]}>
      <TouchableRipple label={null} href={getPageLink(box.page, { organizationId })} color={onCard} style={styles.row}>
        <MaterialIcon name={box.icon} size={20} color={onCard} />
        <ShrinkToFitText minScale={0.6} style={[styles.label, { color: onCard }]}>
          {intl.formatMessage(box.label)}
        </ShrinkToFitText>
        {renderMark()}
      </TouchableRipple>
    </View>
  );
}

const RADIUS = 20;

const styles = StyleSheet.create({
  card: { margin: 4, borderRadius: RADIUS, overflow: 'hidden' },
  /** The spacing is small, so that the longest label and its badge fit on a small phone. */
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
