import { useState } from 'react';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';

const createPeople = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: index, label: `Person ${index + 1}` }));
const shortList = createPeople(50);
const longList = createPeople(5000);

export const GalleryListShort = () => <GalleryList people={shortList} />;
export const GalleryListLong = () => <GalleryList people={longList} />;

function GalleryList({ people }: { people: typeof longList }) {
  const [isRefreshing, setRefreshing] = useState(false);
  const [ticked, setTicked] = useState<readonly number[]>([2, 5]);
  const toggle = (id: number) =>
    setTicked(ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id]);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };

  return (
    <SectionGroupFlatList
      header="People"
      items={people}
      refreshing={isRefreshing}
      onRefresh={refresh}
      rowHeight={LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT}
      areRowsRecycled
      renderRow={({ item: { id, label } }) => (
        <ListItemCheckbox label={label} withPhoto isChecked={ticked.includes(id)} onChange={() => toggle(id)} />
      )}
    />
  );
}
