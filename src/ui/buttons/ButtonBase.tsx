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
  /** Called before `href` opens. */
  onTap?: () => void;
  href?: string;
  isDisabled?: boolean;
  /** Shows a spinner. The button still accepts taps unless it is also disabled. */
  isLoading?: boolean;
  /** State of a toggle button, such as "Like". */
  isOn?: boolean;
  /** Shrinks the label to fit one line instead of wrapping it. Only for short labels in narrow places. */
  isNarrow?: boolean;
}

interface ButtonBaseProps extends ButtonProps {
  color: string;
  iconLeftNameAndroid?: MaterialIconName;
  isRippleInFront?: boolean;
  /** Padding on the left and right of the label. */
  paddingHorizontal: number;
  /** Left padding if the button has an icon or a spinner. */
  paddingBeforeIcon?: number;
  style: StyleProp<ViewStyle>;
}

/** Base of all buttons: centred content in a box with round ends, which clips its content and grows with the label. */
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
