import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { FlatListRecycledRows } from './FlatListRecycledRows';
import { FlatListSafeArea, type FlatListSafeAreaProps } from './FlatListSafeArea';

export interface FlatListWindowScrollerProps<Item> extends Omit<FlatListSafeAreaProps<Item>, 'data'> {
  items: readonly Item[];
  /** Of every row, at the usual text size: the list never measures any. */
  rowHeight: number;
  /**
   * For lists that change only when they are searched or sorted: the rows in sight get other texts then. To build them
   * anew would take twice as long.
   */
  areRowsRecycled?: boolean;
}

/** A page made of one list of rows that have the same height. Thousands of them feel like thirty. */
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
