import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SlidingViewProps } from './types';

/** React Native's own animations would draw each frame by React, which then never comes to a page that takes longer. */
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
