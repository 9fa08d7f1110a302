import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { FlatListRecycledRows } from './FlatListRecycledRows';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';

export interface FlatListWindowScrollerProps<Item> extends Omit<FlatListSafeAreaProps<Item>, 'data'> {
  items: readonly Item[];
  /** Height of each row at the default font scale. */
  rowHeight: number;
  /**
   * Reuses the rows when the items change, which takes half the time of mounting new ones. For lists that change only
   * when they are searched or sorted.
   */
  areRowsRecycled?: boolean;
}

/** Virtualized list for a page with thousands of rows of the same height. */
export function FlatListWindowScroller<Item>({
  items,
  rowHeight,
  areRowsRecycled = false,
  ...listProps
}: FlatListWindowScrollerProps<Item>) {
  const frame = useSafeAreaFrame();
  const height = scaleByFontScale(rowHeight);
  const List = areRowsRecycled ? FlatListRecycledRows : FlatListSafeArea;

  return (
    <List
      initialNumToRender={Math.ceil(frame.height / height)}
      keyboardDismissMode="on-drag"
      {...listProps}
      data={items}
      rowHeight={height}
    />
  );
}
