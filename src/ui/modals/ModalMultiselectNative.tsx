import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useObservableValue } from '@/data/hooks/useObservable';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Observable } from '@/data/store/createObservable';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalDoneButton } from '@/ui/headers/headerButtons';
import type { MultiselectItem } from '@/ui/inputs/selectItems';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { CheckboxList } from './CheckboxList';
import { searchItems } from './searchItems';

type ModalMultiselectProps = ModalProps<{
  choice: Observable<{
    items: readonly MultiselectItem[];
    /** Called once when the user taps "Done". Not called if the screen closes in another way. */
    onItemsSelect: (choice: { itemsIdsSelected: string[] }) => void;
  }>;
  itemsIdsSelected: readonly string[];
  titleText?: string;
  withPhoto?: boolean;
}>;

/** Screen to select any number of items from a list. */
export default function ModalMultiselectNative({ route }: ModalMultiselectProps) {
  const { choice, titleText, withPhoto = false } = route.params;
  const { items, onItemsSelect } = useObservableValue(choice);
  const intl = useIntl();
  const close = useCloseScreen();
  const [itemsIdsSelected, setItemsIdsSelected] = useState([...route.params.itemsIdsSelected]);
  const [itemsSearchValue, setItemsSearchValue] = useState('');
  const { submit } = useSubmit(async () => onItemsSelect({ itemsIdsSelected }), { onSuccess: close });

  const nothingToSelect = <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'Nothing to select.' })} />;

  return (
    <>
      <HeaderForModals
        titleText={titleText}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getModalDoneButton({ intl, onTap: submit })]}
        searchBar={{ onChange: setItemsSearchValue }}
      />
      <CheckboxList
        items={searchItems(items, itemsSearchValue)}
        selected={itemsIdsSelected}
        onChange={setItemsIdsSelected}
        withPhoto={withPhoto}
        empty={items.length > 0 ? <PageBodyNothingFound /> : nothingToSelect}
      />
    </>
  );
}
