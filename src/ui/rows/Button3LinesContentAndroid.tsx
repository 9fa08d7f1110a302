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
  line1Style?: StyleProp<TextStyle>;
  line1StyleColor?: string;
  renderLine1Text?: (line1: ReactElement) => ReactNode;
  /** At the right of the first line, such as a price. It gets smaller before it loses its end. */
  value?: string | number | null;
  valueStyleColor?: string;
  /** What is heard in its place, where the colour says more. */
  valueAccessibilityLabel?: string;
  renderValue?: (value: string | number) => ReactNode;
  line2Text?: ReactNode;
  line2StyleColor?: string;
  /** When it is, what it costs or how it stands: this gets smaller, too. */
  line3Text?: string | null;
  /** Somebody has written it: a long one ends in "…". */
  isLine3UserText?: boolean;
  line3StyleColor?: string;
  /** In the place of the second and the third line. */
  secondaryContainer?: ReactNode;
  /** A mark at the right end that belongs to the row; what can be tapped by itself is its `buttonRight`. */
  renderIconCustom?: (icon: { isDisabled: boolean; size: number }) => ReactNode;
  /** The first two lines wrap. */
  isDynamicHeight?: boolean;
  isDisabled?: boolean;
}

const renderUnchanged = (element: ReactElement) => element;

/** What a three-line row shows; `Button3Lines` and `ButtonFullDynamicAndroid` make it tappable. */
export function Button3LinesContentAndroid({
  line1Text,
  line1Style,
  line1StyleColor,
  renderLine1Text = renderUnchanged,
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
  const Line3 = isLine3UserText ? Text : ShrinkToFitLine;
  const getColor = (color: string) => ({ color: isDisabled ? theme.onSurface38 : color });

  return (
    <View style={styles.row}>
      <RowIconLeft {...iconLeftProps} />
      <View style={styles.texts}>
        <View style={[styles.topLine, isDynamicHeight && styles.topLineWrapping]}>
          <View style={[styles.line1, isDynamicHeight && { minWidth: scaleByFontScale(96) }]}>
            {renderLine1Text(
              <Text
                numberOfLines={numberOfLines}
                style={[styles.largeText, getColor(line1StyleColor ?? theme.onBackground), line1Style]}
              >
                {line1Text}
              </Text>,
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
  /** Where large texts leave no room for a word beside it, the value stands below. */
  topLineWrapping: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  line1: { flex: 1, overflow: 'hidden' },
  value: { flexShrink: 0, paddingLeft: 8 },
  /** Leaves room for the first line. */
  valueFitting: { maxWidth: '60%' },
  largeText: fontMaterialStyles.textAppearanceBodyLarge,
  smallText: { ...fontMaterialStyles.textAppearanceBodySmall, lineHeight: 20 },
  right: { alignItems: 'center', justifyContent: 'center', flexShrink: 0, paddingHorizontal: 8 },
});
