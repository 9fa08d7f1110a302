import { type ReactNode, useState } from 'react';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { type SectionLoadState, SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

interface SearchPickerProps<Item> {
  items: Item[];
  /** Where they are fetched for this screen: until then nobody can say that somebody is not among them. */
  load?: SectionLoadState;
  /** Gives those that match what was typed. */
  search: (items: Item[], searchValue: string) => Item[];
  rowHeight: number;
  renderRow: (item: Item) => ReactNode;
  /** Where there is nothing to choose from, if a search says no more than that. */
  emptyText?: string;
  /** Asks for more than was typed so far: nothing shows until then. */
  getPromptText?: (searchValue: string) => string | undefined;
  autoFocus?: boolean;
}

/** The whole of a modal screen on which one record of a location is looked up and chosen. */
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
