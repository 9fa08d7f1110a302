import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { getTextColorOn } from '@/ui/theme/contrast';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

export interface BadgeValueProps extends ViewProps {
  label: number | string;
  size?: number;
  backgroundColor?: string;
}

/** Pill-shaped badge with a number or a short word. */
export function BadgeValue({ label, size = 20, backgroundColor, style, ...viewProps }: BadgeValueProps) {
  const theme = useThemeNative();
  const height = scaleByFontScale(size, MAX_BADGE_SCALE);
  const color = backgroundColor ? getTextColorOn(backgroundColor) : theme.onError;
  const boxStyle = {
    height,
    minWidth: height,
    borderRadius: height / 2,
    paddingHorizontal: size / 4,
    backgroundColor: backgroundColor ?? theme.error,
  };
  return (
    <View {...viewProps} style={[style, styles.badge, boxStyle]}>
      <Text maxFontSizeMultiplier={MAX_BADGE_SCALE} style={[styles.label, { color }]}>
        {label}
      </Text>
    </View>
  );
}

/** Maximum font scale of badges. Larger ones would hide the element that they overlap. */
export const MAX_BADGE_SCALE = 1.3;

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', flexGrow: 0, flexShrink: 0 },
  label: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
