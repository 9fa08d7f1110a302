import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { reducedMotion } from '@/ui/device/reducedMotion';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface RadioButtonProps {
  isChecked?: boolean;
  isDisabled?: boolean;
}

/** Radio button icon. The row around it handles taps and accessibility. */
export function RadioButtonAndroid({ isChecked = false, isDisabled = false }: RadioButtonProps) {
  const theme = useThemeNative();
  const [borderWidth] = useState(() => new Animated.Value(BORDER_WIDTH));
  const [scale] = useState(() => new Animated.Value(1));
  const wasChecked = useRef(isChecked);

  useEffect(() => {
    if (wasChecked.current === isChecked) return undefined;
    wasChecked.current = isChecked;
    const animation = isChecked ? animate(scale, 1.2, 1) : animate(borderWidth, RING_SIZE / 2, BORDER_WIDTH);
    return () => animation.stop();
  }, [isChecked, borderWidth, scale]);

  const checkedColor = isChecked ? theme.primary : theme.onSurfaceVariant;
  const color = isDisabled ? theme.onSurface38 : checkedColor;
  return (
    <Animated.View style={[styles.ring, { borderColor: color, borderWidth }]}>
      {isChecked && <Animated.View style={[styles.dot, { backgroundColor: color, transform: [{ scale }] }]} />}
    </Animated.View>
  );
}

function animate(value: Animated.Value, from: number, to: number) {
  value.setValue(from);
  const duration = reducedMotion.get() ? 0 : 200;
  const animation = Animated.timing(value, { toValue: to, duration, useNativeDriver: false });
  animation.start();
  return animation;
}

const RING_SIZE = 20;
const BORDER_WIDTH = 2;

const styles = StyleSheet.create({
  ring: {
    width: RING_SIZE,
    height: RING_SIZE,
    borderRadius: RING_SIZE / 2,
    margin: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
