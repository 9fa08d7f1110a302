import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { reducedMotion } from './reducedMotion';

/**
 * Returns an animated value that starts at `target`, and moves to the new `target` when it changes. With reduced motion
 * it jumps there.
 */
export function useTimingAnimation(target: number, duration: number, delay = 0) {
  const [value] = useState(() => new Animated.Value(target));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new target starts the animation.
  useEffect(() => {
    if (reducedMotion.get()) return value.setValue(target);
    const useNativeDriver = Platform.OS !== 'web';
    const animation = Animated.timing(value, { toValue: target, duration, delay, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [target]);
  return value;
}
