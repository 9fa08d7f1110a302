import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { reducedMotion } from '@/ui/device/reducedMotion';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

/** Background of the selected tab. Its width is animated, unless the system setting for reduced motion is on. */
export function SelectedTabBackground() {
  const { secondaryContainer } = useThemeNative();
  const [scaleX] = useState(() => new Animated.Value(reducedMotion.get() ? 1 : 0.5));

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(scaleX, { toValue: 1, duration: 150, easing: Easing.ease, useNativeDriver }).start();
  }, [scaleX]);

  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: secondaryContainer, borderRadius: 16, transform: [{ scaleX }] },
      ]}
    />
  );
}
