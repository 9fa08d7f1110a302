import { useState } from 'react';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { Multiselect } from '@/ui/inputs/Multiselect';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';

const rooms = ['Aare', 'Birs', 'Limmat', 'Reuss', 'Rhone', 'Saane', 'Thur', 'A room with a name that is far too long'];
const createSelectItem = (label: string) => ({ id: label, key: label, value: label, label });
const items = rooms.map(createSelectItem);
const desks = Array.from({ length: 600 }, (_, index) => createSelectItem(`Desk ${index + 1}`));

export function GallerySelects() {
  const navigation = useNavigation();
  const [selected, onChange] = useState('Limmat');
  const [itemsIdsSelected, setItemsIdsSelected] = useState(['Birs', 'Thur']);
  const field = { items, selected, onChange };

  return (
    <PageBodyScrollView>
      <SectionGroupSelect {...field} header="In a field" label="Room" textHelper="Where you meet." />
      <SectionGroupSelect {...field} label="Invalid" isValid={false} textError="Not here." iconLeftNameAndroid="room" />
      <SectionGroupSelect {...field} label="Nothing chosen" selected={undefined} textWarning="Look out." />
      <SectionGroupSelect {...field} label="Loading" load={{ isLoading: true, reload: () => undefined }} />
      <SectionGroupSelect {...field} label="Disabled" isDisabled />
      <SectionGroupSelect {...field} header="In a dialog" label="Room" modeAndroid="dialog" textHelper="Helper" />
      <SectionGroupSelect {...field} header="With a search" label="Desk" items={desks} textHelper="Helper" />
      <SectionGroupSelect {...field} label="With photos" withPhoto iconLeftNameAndroid="person" />
      <Multiselect
        header="Several"
        items={items}
        itemsIdsSelected={itemsIdsSelected}
        onItemsSelect={(choice) => setItemsIdsSelected(choice.itemsIdsSelected)}
        labelSelectNative="Select"
        labelTitle="Select Rooms"
        footer="Footer"
      />
      <SectionGroup header="Search">
        <ButtonsRowColumn>
          <ButtonFullListItem
            label="Search"
            iconLeftNameAndroid="search"
            onTap={() => navigation.navigate('ModalSearchAndroid', { render: () => <SectionItemNotFound /> })}
          />
        </ButtonsRowColumn>
      </SectionGroup>
    </PageBodyScrollView>
  );
}
