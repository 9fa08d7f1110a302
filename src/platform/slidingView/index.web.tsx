import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SlidingViewProps } from './types';

/** Uses the Web Animations API. With `Animated`, React renders each frame, which delays slow pages forever. */
export function SlidingView({ from, to, duration, ...viewProps }: SlidingViewProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const transform = [from, to].map((x) => `translateX(${x}px)`);
    const run = element.animate({ transform }, { duration, iterations: Number.POSITIVE_INFINITY });
    return () => run.cancel();
  }, [from, to, duration]);

  return <View ref={view} {...viewProps} />;
}
