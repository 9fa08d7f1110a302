import { useObservable } from '@/data/hooks/useObservable';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { MultiselectItem } from './selectItems';

interface MultiselectProps {
  items: readonly MultiselectItem[];
  itemsIdsSelected: readonly string[];
  onItemsSelect: (choice: { itemsIdsSelected: string[] }) => void;
  /** Label of the button that opens the list. */
  labelSelectNative: string;
  /** The title of the screen with the list. */
  labelTitle?: string;
  header?: string;
  footer?: string;
  footerWarning?: string;
  isDisabled?: boolean;
  withPhoto?: boolean;
}

/** Shows the selected items, and a button to change the selection. */
export function Multiselect({
  items,
  itemsIdsSelected,
  onItemsSelect,
  labelSelectNative,
  labelTitle,
  isDisabled = false,
  withPhoto = false,
  ...section
}: MultiselectProps) {
  const navigation = useNavigation();
  const choice = useObservable({ items, onItemsSelect });
  const choose = () =>
    navigation.navigate('ModalMultiselectNative', {
      choice,
      itemsIdsSelected,
      titleText: labelTitle,
      withPhoto,
    });

  return (
    <SectionGroup {...section}>
      {items
        .filter(({ id }) => itemsIdsSelected.includes(id))
        .map(({ id, label, photoUrl }) =>
          withPhoto ? (
            <ButtonFullWithPhoto key={id} label={label} photoUrl={photoUrl} isDisabled={isDisabled} />
          ) : (
            <ButtonFullAndroid key={id} label={label} isSmallAndroid isDisabled={isDisabled} />
          ),
        )}
      <ButtonsRowColumn>
        <ButtonFullListItem typeAndroid="outlined" label={labelSelectNative} isDisabled={isDisabled} onTap={choose} />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}
