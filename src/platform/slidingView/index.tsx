import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { SlidingViewProps } from './types';

export function SlidingView({ from, to, duration, style, ...viewProps }: SlidingViewProps) {
  const [position] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.loop(Animated.timing(position, { toValue: 1, duration, useNativeDriver: true }));
    run.start();
    return () => run.stop();
  }, [position, duration]);

  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return <Animated.View {...viewProps} style={[style, { transform: [{ translateX }] }]} />;
}
