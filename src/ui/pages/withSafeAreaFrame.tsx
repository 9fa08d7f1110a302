import type { ComponentType } from 'react';
import { type Rect, useSafeAreaFrame } from 'react-native-safe-area-context';

export function withSafeAreaFrame<Props extends object>(Component: ComponentType<Props & { frame: Rect }>) {
  return function WithSafeAreaFrame(props: Props) {
    return <Component {...props} frame={useSafeAreaFrame()} />;
  };
}
