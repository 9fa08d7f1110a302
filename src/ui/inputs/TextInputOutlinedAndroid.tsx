import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type TextInputProps, View, type ViewStyle } from 'react-native';
import { useRunAfterPress } from '@/platform/presses';
import { useTimingAnimation } from '@/ui/device/useTimingAnimation';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FieldLabel } from './FieldLabel';
import { FieldOutline } from './FieldOutline';
import { FIELD_HEIGHT, FIELD_MARGIN_TOP, FIELD_PADDING_HORIZONTAL, FIELD_PADDING_VERTICAL } from './fieldSizes';

export interface TextInputOutlinedProps extends Omit<TextInputProps, 'value' | 'style'> {
  value: string;
  label?: string;
  isValid?: boolean;
  disabled?: boolean;
  /** Renders the input, or another element that shows the value, with the given props. */
  render: (inputProps: TextInputProps) => ReactNode;
  renderIconRight?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Outline of a form field. The label moves from the field onto the outline when the field has the focus or a value. */
export function TextInputOutlinedAndroid({
  value,
  label = '',
  placeholder,
  isValid = true,
  disabled = false,
  editable = true,
  maxLength = 0,
  onFocus,
  onBlur,
  render,
  renderIconRight,
  style,
  ...inputProps
}: TextInputOutlinedProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const [isFocused, setFocused] = useState(false);
  const afterPress = useRunAfterPress();
  const isUsable = editable && !disabled;

  const isLabelSmall = value !== '' || isFocused;
  const labelPosition = useTimingAnimation(isLabelSmall ? 0 : 1, isLabelSmall ? 180 : 150);
  const errorTint = useTimingAnimation(isValid ? 0 : 1, isValid ? 180 : 150);
  const isPlaceholderShown = useDelayedFlag(isFocused || label === '', 50);

  let color = { outline: theme.outline, label: theme.onSurfaceVariant };
  if (!isUsable) color = { outline: theme.onSurface12, label: theme.onSurface38 };
  else if (isFocused) color = { outline: theme.primary, label: theme.primary };
  const width = isFocused ? 2 : 1;

  return (
    <View style={[styles.frame, { marginTop: scaleByFontScale(FIELD_MARGIN_TOP) }, style]}>
      {render({
        ...inputProps,
        value,
        // Don't limit a value that is too long already, because some systems would cut it off silently.
        maxLength: Math.max(maxLength, value.length),
        placeholder: isPlaceholderShown ? placeholder : '',
        placeholderTextColor: theme.onSurfaceVariant,
        selectionColor: theme.primary,
        editable: isUsable,
        'aria-label': label || placeholder,
        style: [styles.input, !isUsable && styles.inputDisabled, renderIconRight && styles.inputBesideIcon],
        onFocus: (event) => {
          if (!isUsable) return;
          setFocused(true);
          onFocus?.(event);
        },
        onBlur: (event) => {
          if (!isUsable) return;
          afterPress(() => {
            setFocused(false);
            onBlur?.(event);
          });
        },
      })}
      <FieldOutline label={label} color={color.outline} width={width} lineAbove={labelPosition} />
      <FieldOutline
        label={label}
        color={theme.error}
        width={width}
        lineAbove={labelPosition}
        style={{ opacity: errorTint }}
      />
      <FieldLabel
        label={label}
        color={color.label}
        position={labelPosition}
        isSmall={isLabelSmall}
        style={{ opacity: Animated.subtract(1, errorTint) }}
      />
      <FieldLabel
        label={label}
        color={theme.error}
        position={labelPosition}
        isSmall={isLabelSmall}
        style={{ opacity: errorTint }}
      />
      {renderIconRight && (
        <View pointerEvents="none" style={styles.iconRight}>
          {renderIconRight()}
        </View>
      )}
    </View>
  );
}

/** Returns true once `isOn` has been true for the given time, and false immediately. */
function useDelayedFlag(isOn: boolean, milliseconds: number) {
  const [isReached, setReached] = useState(false);
  useEffect(() => {
    if (!isOn) return undefined;
    const timer = setTimeout(() => setReached(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setReached(false);
    };
  }, [isOn, milliseconds]);
  return isReached;
}

const useStyles = makeStyles((theme) => ({
  frame: { minHeight: FIELD_HEIGHT },
  input: {
    ...fontMaterialStyles.textAppearanceBodyLarge,
    ...noFocusRingStyle,
    color: theme.onBackground,
    minHeight: FIELD_HEIGHT,
    paddingHorizontal: FIELD_PADDING_HORIZONTAL,
    paddingVertical: FIELD_PADDING_VERTICAL,
  },
  inputDisabled: { color: theme.onSurface38 },
  inputBesideIcon: { paddingRight: 48 },
  iconRight: { position: 'absolute', top: 16, right: 12 },
}));
