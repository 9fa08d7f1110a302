import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

/** A value that starts where it belongs and moves there, in the time given, whenever that changes. */
export function useAnimated(target: number, duration: number, delay = 0) {
  const [value] = useState(() => new Animated.Value(target));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const animation = Animated.timing(value, { toValue: target, duration, delay, useNativeDriver });
    animation.start();
    return () => animation.stop();
  }, [target]);
  return value;
}
