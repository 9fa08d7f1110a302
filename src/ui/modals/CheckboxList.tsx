import type { ReactElement } from 'react';
import type { MultiselectItem } from '@/ui/inputs/selectItems';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { LIST_ITEM_CHECKBOX_HEIGHT, LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';

interface CheckboxListProps {
  items: readonly MultiselectItem[];
  /** Ids, in the order in which they were chosen. */
  selected: readonly string[];
  /** Hears the row that was tapped, too. */
  onChange: (selected: string[], id: string) => void;
  withPhoto?: boolean;
  isDisabled?: boolean;
  /** In the place of the rows where there are none. */
  empty?: ReactElement;
}

/** A whole screen of things to choose from. What was chosen stays so while a search hides it. */
export function CheckboxList({ items, selected, onChange, withPhoto = false, isDisabled, empty }: CheckboxListProps) {
  return (
    <SectionGroupFlatList
      items={items}
      rowHeight={withPhoto ? LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT : LIST_ITEM_CHECKBOX_HEIGHT}
      areRowsRecycled
      renderRow={({ item: { id, label, description, photoUrl } }) => (
        <ListItemCheckbox
          label={label}
          description={description}
          photoUrl={photoUrl}
          withPhoto={withPhoto}
          isDisabled={isDisabled}
          isChecked={selected.includes(id)}
          onChange={() =>
            onChange(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id], id)
          }
        />
      )}
      ListEmptyComponent={empty}
    />
  );
}
