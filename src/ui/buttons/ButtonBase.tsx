import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { MaterialIcon, type MaterialIconName } from '@/ui/images/MaterialIcon';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { TouchableRipple } from './TouchableRipple';
import { getHitSlop } from './touchTarget';

export interface ButtonProps extends Omit<ViewProps, 'children'> {
  label: string;
  /** Runs first; then the link opens. */
  onTap?: () => void;
  href?: string;
  isDisabled?: boolean;
  /** Shows the spinner. Taps still count: a button that must not be tapped twice is disabled as well. */
  isLoading?: boolean;
  /** For a button that stays on, such as "Like": whether it is. */
  isOn?: boolean;
  /** For one of the app's own words in a narrow place: it gets smaller rather than take a second line. */
  isNarrow?: boolean;
}

interface ButtonBaseProps extends ButtonProps {
  color: string;
  iconLeftNameAndroid?: MaterialIconName;
  isRippleInFront?: boolean;
  /** Between the label and the ends of the button. */
  paddingHorizontal: number;
  /** Between an icon or the spinner and the start of the button, where that is less. */
  paddingBeforeIcon?: number;
  style: StyleProp<ViewStyle>;
}

/** The shape that all kinds of buttons share: centred content in a round-ended, clipping box that grows with its label. */
export function ButtonBase({
  label,
  onTap,
  href,
  isDisabled,
  isLoading,
  isOn,
  isNarrow = false,
  color,
  iconLeftNameAndroid,
  'aria-label': name,
  isRippleInFront = true,
  paddingHorizontal,
  paddingBeforeIcon = paddingHorizontal,
  hitSlop = getHitSlop(DEFAULT_HEIGHT),
  style,
  ...viewProps
}: ButtonBaseProps) {
  const Label = isNarrow ? ShrinkToFitText : Text;
  let mark: ReactNode = null;
  if (isLoading) mark = <ActivityIndicator aria-hidden size="small" color={color} />;
  else if (iconLeftNameAndroid) mark = <MaterialIcon name={iconLeftNameAndroid} size={18} color={color} />;

  return (
    <View hitSlop={hitSlop} {...viewProps} style={style}>
      <TouchableRipple
        label={name ?? null}
        color={color}
        onTap={onTap && (() => onTap())}
        href={href}
        isDisabled={isDisabled}
        isLoading={isLoading}
        isOn={isOn}
        hitSlop={hitSlop}
        isRippleInFront={isRippleInFront}
        style={[
          styles.content,
          { paddingLeft: mark ? paddingBeforeIcon : paddingHorizontal, paddingRight: paddingHorizontal },
        ]}
      >
        {mark}
        <Label style={[styles.label, { color }]}>{label}</Label>
      </TouchableRipple>
    </View>
  );
}

const DEFAULT_HEIGHT = 40;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    borderRadius: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 4,
  },
  label: { ...fontMaterialStyles.textAppearanceLabelLarge, flexShrink: 1, textAlign: 'center' },
});
