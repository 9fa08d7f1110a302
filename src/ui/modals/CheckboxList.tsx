import type { ReactElement } from 'react';
import type { MultiselectItem } from '@/ui/inputs/selectItems';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { LIST_ITEM_CHECKBOX_HEIGHT, LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';

interface CheckboxListProps {
  items: readonly MultiselectItem[];
  /** Ids in the order of selection. */
  selected: readonly string[];
  /** `id` is the item that was tapped. */
  onChange: (selected: string[], id: string) => void;
  withPhoto?: boolean;
  isDisabled?: boolean;
  /** Shown if there are no items. */
  empty?: ReactElement;
}

/** Full-screen list of items with checkboxes. Items that a search hides stay selected. */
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
