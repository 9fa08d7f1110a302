import type { ReactElement } from 'react';
import { FlatListWindowScroller, type FlatListWindowScrollerProps } from '@/ui/pages/FlatListWindowScroller';
import { IsIndentedContext } from '@/ui/rows/IsIndentedContext';
import { SectionHeader } from './SectionHeader';

interface SectionGroupFlatListProps<Item>
  extends Omit<FlatListWindowScrollerProps<Item>, 'contentContainerStyle' | 'ListHeaderComponent'> {
  /** A title above the rows. */
  header?: string;
  /** Above the rows and their title. */
  ListHeaderComponent?: ReactElement | null;
  /** Room below the last row for what floats over the list. */
  contentContainerStylePaddingBottom?: number;
}

/** The same list as a section of its page, with a title and room around the rows. */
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
