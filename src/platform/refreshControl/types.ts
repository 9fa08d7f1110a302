import type { RefreshControlProps as NativeProps } from 'react-native';

/** For the `refreshControl` of scrolling views: refreshes what they show when it is pulled down. */
export interface RefreshControlProps extends Omit<NativeProps, 'colors' | 'tintColor' | 'progressBackgroundColor'> {
  onRefresh: () => void;
  color: string;
  backgroundColor: string;
}
