import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { FIELD_HEIGHT, FIELD_PADDING_HORIZONTAL, FIELD_PADDING_VERTICAL, LABEL_SCALE } from './fieldSizes';

interface FieldLabelProps {
  label: string;
  color: string;
  /** 1: full size inside the empty field. 0: small, on the outline. */
  position: Animated.Value;
  /** Whether the label is small or about to shrink. */
  isSmall: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Floating label of a text field. Hidden from screen readers, because the input has the same label. */
export function FieldLabel({ label, color, position, isSmall, style }: FieldLabelProps) {
  // Moves the label from the first line of the field to its upper edge.
  const rise = -FIELD_PADDING_VERTICAL - (scaleByFontScale(LINE_HEIGHT) * LABEL_SCALE) / 2;
  const transform = [
    { translateY: position.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] }) },
    { scale: position.interpolate({ inputRange: [0, 1], outputRange: [LABEL_SCALE, 1] }) },
  ];
  return (
    <Animated.View aria-hidden style={[styles.label, isSmall && styles.small, { transform }, style]}>
      <ShrinkToFitLine style={[styles.text, { color }]}>{label}</ShrinkToFitLine>
    </Animated.View>
  );
}

const LINE_HEIGHT = FIELD_HEIGHT - 2 * FIELD_PADDING_VERTICAL;

const styles = StyleSheet.create({
  label: {
    pointerEvents: 'none',
    position: 'absolute',
    left: FIELD_PADDING_HORIZONTAL,
    right: FIELD_PADDING_HORIZONTAL,
    top: FIELD_PADDING_VERTICAL,
    transformOrigin: 'left top',
  },
  /** Compensates for the scale, so that the small label can use the full width of the field. */
  small: { right: '-25%', maxWidth: '125%' },
  text: { ...fontMaterialStyles.textAppearanceBodyLarge, lineHeight: LINE_HEIGHT },
});
