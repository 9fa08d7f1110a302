import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { ACTION_ICON_COLORFUL_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { RowIconLeft, type RowIconLeftProps } from './RowIconLeft';

export interface Button3LinesContentProps extends Omit<RowIconLeftProps, 'iconLeftNameAndroid'> {
  line1Text: string | undefined;
  /** Shrinks a long first line to fit instead of cutting it off. Only for texts of the app, such as a type. */
  isLine1Fitting?: boolean;
  line1Style?: StyleProp<TextStyle>;
  line1StyleColor?: string;
  renderLine1Text?: (line1: ReactElement) => ReactNode;
  /** Shown on the right of the first line, such as a price. Shrinks to fit instead of being cut off. */
  value?: string | number | null;
  valueStyleColor?: string;
  /** Accessibility label for a value whose colour has a meaning. */
  valueAccessibilityLabel?: string;
  renderValue?: (value: string | number) => ReactNode;
  line2Text?: ReactNode;
  line2StyleColor?: string;
  /** A text of the app, such as a time, price or status. Shrinks to fit instead of being cut off. */
  line3Text?: string | null;
  /** Whether a user has written the third line. It is then cut off if it is too long. */
  isLine3UserText?: boolean;
  line3StyleColor?: string;
  /** Replaces the second and third line. */
  secondaryContainer?: ReactNode;
  /** Icon on the right that is part of the row. For a separate button, use `buttonRight`. */
  renderIconCustom?: (icon: { isDisabled: boolean; size: number }) => ReactNode;
  /** Whether the first two lines wrap. */
  isDynamicHeight?: boolean;
  isDisabled?: boolean;
}

const identity = (element: ReactElement) => element;

/** Content of a row with three lines. `Button3Lines` and `ButtonFullDynamicAndroid` make it tappable. */
export function Button3LinesContentAndroid({
  line1Text = '',
  isLine1Fitting = false,
  line1Style,
  line1StyleColor,
  renderLine1Text = identity,
  value,
  valueStyleColor,
  valueAccessibilityLabel,
  renderValue,
  line2Text,
  line2StyleColor,
  line3Text,
  isLine3UserText = false,
  line3StyleColor,
  secondaryContainer,
  renderIconCustom,
  isDynamicHeight = false,
  isDisabled = false,
  ...iconLeftProps
}: Button3LinesContentProps) {
  const theme = useThemeNative();
  const numberOfLines = isDynamicHeight ? undefined : 1;
  const Line1 = isLine1Fitting ? ShrinkToFitLine : Text;
  const Line3 = isLine3UserText ? Text : ShrinkToFitLine;
  const getColor = (color: string) => ({ color: isDisabled ? theme.onSurface38 : color });

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <View style={styles.texts}>
        <View style={[styles.topLine, isDynamicHeight && styles.topLineWrapping]}>
          <View style={[styles.line1, isDynamicHeight && { minWidth: scaleByFontScale(96) }]}>
            {renderLine1Text(
              <Line1
                numberOfLines={numberOfLines}
                style={[styles.largeText, getColor(line1StyleColor ?? theme.onBackground), line1Style]}
              >
                {line1Text}
              </Line1>,
            )}
          </View>
          {value ? (
            <View style={[styles.value, !renderValue && styles.valueFitting]}>
              {renderValue?.(value) ?? (
                <ShrinkToFitLine
                  accessibilityLabel={valueAccessibilityLabel}
                  style={[styles.largeText, getColor(valueStyleColor ?? theme.onBackground)]}
                >
                  {value}
                </ShrinkToFitLine>
              )}
            </View>
          ) : null}
        </View>
        {secondaryContainer ?? (
          <>
            {line2Text && (
              <Text
                numberOfLines={numberOfLines}
                style={[styles.smallText, getColor(line2StyleColor ?? theme.onSurfaceVariant)]}
              >
                {line2Text}
              </Text>
            )}
            {line3Text && (
              <Line3 numberOfLines={1} style={[styles.smallText, getColor(line3StyleColor ?? theme.onSurfaceVariant)]}>
                {line3Text}
              </Line3>
            )}
          </>
        )}
      </View>
      {renderIconCustom && (
        <View style={styles.right}>{renderIconCustom({ isDisabled, size: ACTION_ICON_COLORFUL_SIZE_ANDROID })}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 12 },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: 8 },
  topLine: { flexDirection: 'row' },
  /** With a large font scale, the value moves below the first line. */
  topLineWrapping: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  line1: { flex: 1, overflow: 'hidden' },
  value: { flexShrink: 0, paddingLeft: 8 },
  /** Leaves room for the text of the first line. */
  valueFitting: { maxWidth: '60%' },
  largeText: fontMaterialStyles.textAppearanceBodyLarge,
  smallText: { ...fontMaterialStyles.textAppearanceBodySmall, lineHeight: 20 },
  right: { alignItems: 'center', justifyContent: 'center', flexShrink: 0, paddingHorizontal: 8 },
});
