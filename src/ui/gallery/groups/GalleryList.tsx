import { useState } from 'react';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';

const people = Array.from({ length: 5000 }, (_, index) => ({ id: index, label: `Person ${index + 1}` }));
const onChange = () => undefined;

export function GalleryList() {
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };

  return (
    <SectionGroupFlatList
      header="5,000 people"
      items={people}
      refreshing={isRefreshing}
      onRefresh={refresh}
      rowHeight={LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT}
      renderRow={({ item: { id, label } }) => (
        <ListItemCheckbox label={label} withPhoto isChecked={id % 3 === 0} onChange={onChange} />
      )}
    />
  );
}
