import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { reducedMotion } from './reducedMotion';

/**
 * A value that starts where it belongs and moves there, in the time given, whenever that changes; at once for people who
 * want less motion.
 */
export function useTimingAnimation(target: number, duration: number, delay = 0) {
  const [value] = useState(() => new Animated.Value(target));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another target starts it.
  useEffect(() => {
    if (reducedMotion.get()) return value.setValue(target);
    const useNativeDriver = Platform.OS !== 'web';
    const animation = Animated.timing(value, { toValue: target, duration, delay, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [target]);
  return value;
}
