import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { FIELD_PADDING_HORIZONTAL } from './fieldSizes';

interface FieldOutlineProps {
  label: string;
  color: string;
  width: 1 | 2;
  /** 1: the upper edge is closed. 0: it has a gap for the label. */
  lineAbove: Animated.Value;
  style?: StyleProp<ViewStyle>;
}

/** Rounded outline of a text field, with a gap for the small label in its upper edge. */
export function FieldOutline({ label, color, width, lineAbove, style }: FieldOutlineProps) {
  const line = { borderColor: color, borderTopWidth: width, borderBottomWidth: width };

  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.outline, style]}>
      <View style={[styles.start, line, { borderLeftWidth: width }]} />
      {label !== '' && (
        <View style={[styles.gap, line, { borderTopWidth: 0 }]}>
          <Animated.View style={[styles.line, { height: width, backgroundColor: color }, getScaleXStyle(lineAbove)]} />
          <Text numberOfLines={1} style={styles.measure}>
            {label}
          </Text>
        </View>
      )}
      <View style={[styles.end, line, { borderRightWidth: width }]} />
    </Animated.View>
  );
}

const getScaleXStyle = (value: Animated.Value) => ({ transform: [{ scaleX: value }] });

const styles = StyleSheet.create({
  outline: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  start: { width: FIELD_PADDING_HORIZONTAL - 4, borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  /** Shrinks if the label is truncated. */
  gap: { flexShrink: 1 },
  line: { position: 'absolute', top: 0, left: 0, right: 0 },
  /** Invisible copy of the label that sets the width of the gap. */
  measure: { ...fontMaterialStyles.textAppearanceBodySmall, letterSpacing: 0.11, opacity: 0, paddingHorizontal: 4 },
  end: { flex: 1, minWidth: 12, borderTopRightRadius: 4, borderBottomRightRadius: 4 },
});
