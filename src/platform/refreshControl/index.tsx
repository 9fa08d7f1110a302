import { RefreshControl as NativeRefreshControl } from 'react-native';
import type { RefreshControlProps } from './types';

export function RefreshControl({ color, backgroundColor, ...props }: RefreshControlProps) {
  return (
    <NativeRefreshControl {...props} colors={[color]} tintColor={color} progressBackgroundColor={backgroundColor} />
  );
}
