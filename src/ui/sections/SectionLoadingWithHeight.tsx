import { ActivityIndicator, StyleSheet, View, type ViewProps } from 'react-native';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface SectionLoadingProps extends ViewProps {
  /** The height of what is loading. */
  styleHeight?: number;
}

export function SectionLoadingWithHeight({
  styleHeight = BUTTON_FULL_ANDROID_HEIGHT,
  style,
  ...viewProps
}: SectionLoadingProps) {
  const theme = useThemeNative();
  return (
    <View {...viewProps} style={[styles.container, style, { height: styleHeight }]}>
      <ActivityIndicator color={theme.onBackground} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'center' },
});
