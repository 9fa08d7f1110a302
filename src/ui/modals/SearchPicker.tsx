import { type ReactNode, useState } from 'react';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { type SectionLoadState, SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

interface SearchPickerProps<Item> {
  items: Item[];
  /**
   * Request for the items, if they are fetched for this screen. Until it has succeeded, its state is shown instead of
   * "Nothing found."
   */
  load?: SectionLoadState;
  /** Returns the items that match the search text. */
  search: (items: Item[], searchValue: string) => Item[];
  rowHeight: number;
  renderRow: (item: Item) => ReactNode;
  /** Shown if there are no items to search. */
  emptyText?: string;
  /** Returns a text that is shown instead of the results if the user has to type more. */
  getPromptText?: (searchValue: string) => string | undefined;
  autoFocus?: boolean;
}

/** Content of a modal screen on which the user searches for one record and selects it. */
export function SearchPicker<Item>({
  items,
  load,
  search,
  rowHeight,
  renderRow,
  emptyText,
  getPromptText,
  autoFocus,
}: SearchPickerProps<Item>) {
  const [searchValue, setSearchValue] = useState('');

  const renderBody = () => {
    const promptText = getPromptText?.(searchValue);
    if (promptText) return <PageBodyNoData text={promptText} />;
    const isIncomplete = load && (load.isLoading || load.error);
    if (emptyText && items.length === 0 && !isIncomplete) return <PageBodyNoData text={emptyText} />;
    return (
      <SectionGroupFlatList
        items={isStringTrimmedEmpty(searchValue) ? items : search(items, searchValue)}
        rowHeight={rowHeight}
        areRowsRecycled
        renderRow={({ item }) => renderRow(item)}
        ListEmptyComponent={isIncomplete ? <SectionLoadStatus load={load} /> : <SectionItemNotFound />}
      />
    );
  };

  return (
    <>
      <HeaderForModals searchBar={{ onChange: setSearchValue, autoFocus }} />
      {renderBody()}
    </>
  );
}
