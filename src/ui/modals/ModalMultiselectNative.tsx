import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalDoneButton } from '@/ui/headers/headerButtons';
import type { MultiselectItem } from '@/ui/inputs/selectItems';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { ListItemCheckbox } from '@/ui/rows/ListItemCheckbox';
import { LIST_ITEM_CHECKBOX_HEIGHT, LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { searchItems } from './searchItems';

type ModalMultiselectProps = ModalProps<{
  items: readonly MultiselectItem[];
  itemsIdsSelected: readonly string[];
  /** Called once, when the user is done; never when the screen is left in another way. */
  onItemsSelect: (choice: { itemsIdsSelected: string[] }) => void;
  titleText?: string;
  withPhoto?: boolean;
}>;

/** Chooses any number of the items of a list. */
export default function ModalMultiselectNative({ route }: ModalMultiselectProps) {
  const { items, onItemsSelect, titleText, withPhoto = false } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  const [itemsIdsSelected, setItemsIdsSelected] = useState([...route.params.itemsIdsSelected]);
  const [itemsSearchValue, setItemsSearchValue] = useState('');
  const { submit } = useSubmit(async () => onItemsSelect({ itemsIdsSelected }), { onSuccess: close });

  const toggle = (id: string) =>
    setItemsIdsSelected((ids) => (ids.includes(id) ? ids.filter((selected) => selected !== id) : [...ids, id]));

  const emptyText = items.length
    ? intl.formatMessage({ defaultMessage: 'Nothing found.' })
    : intl.formatMessage({ defaultMessage: 'Nothing to select.' });

  return (
    <>
      <HeaderForModals
        titleText={titleText}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalDoneButton({ intl, onTap: submit })]}
        searchBar={{ onChange: setItemsSearchValue }}
      />
      <SectionGroupFlatList
        items={searchItems(items, itemsSearchValue)}
        rowHeight={withPhoto ? LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT : LIST_ITEM_CHECKBOX_HEIGHT}
        renderRow={({ item: { id, label, photoUrl } }) => (
          <ListItemCheckbox
            label={label}
            photoUrl={photoUrl}
            withPhoto={withPhoto}
            isChecked={itemsIdsSelected.includes(id)}
            onChange={() => toggle(id)}
          />
        )}
        ListEmptyComponent={<PageBodyNoData text={emptyText} />}
        keyboardDismissMode="on-drag"
      />
    </>
  );
}
