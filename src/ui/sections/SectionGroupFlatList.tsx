import type { ReactElement } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { FlatListSafeArea, type FlatListSafeAreaProps } from '@/ui/pages/FlatListSafeArea';
import { Indentation } from '@/ui/rows/Indentation';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { SectionHeader } from './SectionHeader';

interface SectionGroupFlatListProps<Item>
  extends Omit<FlatListSafeAreaProps<Item>, 'data' | 'contentContainerStyle' | 'ListHeaderComponent'> {
  items: readonly Item[];
  /** Of every row, at the usual text size: the list never measures any. */
  rowHeight: number;
  /** A title above the rows. */
  header?: string;
  /** Above the rows and their title. */
  ListHeaderComponent?: ReactElement | null;
  /** Room below the last row for what floats over the list. */
  contentContainerStylePaddingBottom?: number;
}

/** A page made of one long list of rows that have the same height. */
export function SectionGroupFlatList<Item>({
  items,
  rowHeight,
  header,
  ListHeaderComponent,
  contentContainerStylePaddingBottom = 0,
  ...listProps
}: SectionGroupFlatListProps<Item>) {
  const frame = useSafeAreaFrame();
  const height = scaleWithText(rowHeight);

  return (
    <FlatListSafeArea
      initialNumToRender={Math.ceil(frame.height / height)}
      {...listProps}
      data={items}
      rowHeight={height}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {header && (
            <Indentation value>
              <SectionHeader label={header} />
            </Indentation>
          )}
        </>
      }
      contentContainerStyle={{
        paddingTop: header ? 0 : 4,
        paddingBottom: 16 + contentContainerStylePaddingBottom,
      }}
    />
  );
}
