import type { ReactElement } from 'react';
import { FlatListWindowScroller, type FlatListWindowScrollerProps } from '@/ui/pages/FlatListWindowScroller';
import { IsIndentedContext } from '@/ui/rows/IsIndentedContext';
import { SectionHeader } from './SectionHeader';

interface SectionGroupFlatListProps<Item>
  extends Omit<FlatListWindowScrollerProps<Item>, 'contentContainerStyle' | 'ListHeaderComponent'> {
  header?: string;
  /** Rendered above the title. */
  ListHeaderComponent?: ReactElement | null;
  /** Additional padding below the last row, for example for a floating button. */
  contentContainerStylePaddingBottom?: number;
}

/** `FlatListWindowScroller` with the title and the padding of a section. */
export function SectionGroupFlatList<Item>({
  header,
  ListHeaderComponent,
  contentContainerStylePaddingBottom = 0,
  ...listProps
}: SectionGroupFlatListProps<Item>) {
  return (
    <FlatListWindowScroller
      {...listProps}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {header && (
            <IsIndentedContext value>
              <SectionHeader label={header} />
            </IsIndentedContext>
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
