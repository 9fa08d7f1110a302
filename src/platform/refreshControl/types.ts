import type { RefreshControlProps as NativeProps } from 'react-native';

/** Pull to refresh, for the `refreshControl` prop of scroll views. */
export interface RefreshControlProps extends Omit<NativeProps, 'colors' | 'tintColor' | 'progressBackgroundColor'> {
  onRefresh: () => void;
  color: string;
  backgroundColor: string;
}
