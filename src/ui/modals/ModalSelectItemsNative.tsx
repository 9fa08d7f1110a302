import { type ReactNode, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useObservableValue } from '@/data/hooks/useObservable';
import type { Observable } from '@/data/store/createObservable';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { needsSearch, type SelectItem } from '@/ui/inputs/selectItems';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyNothingFound } from '@/ui/pages/PageBodyNothingFound';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { ListItemRadioButton } from '@/ui/rows/ListItemRadioButton';
import { RadioButtonAndroid } from '@/ui/rows/RadioButtonAndroid';
import { BUTTON_FULL_ANDROID_SMALL_HEIGHT, BUTTON_FULL_WITH_PHOTO_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { searchItems } from './searchItems';

type ModalSelectItemsProps = ModalProps<{
  choice: Observable<{
    items: readonly SelectItem[];
    /** Called once with the value of the selected item. */
    onSelect: (value: string) => void;
  }>;
  selected?: string | null;
  /** Renders the content of an item. Not used in lists with photos. */
  renderItem?: (item: SelectItem) => ReactNode;
  titleText?: string;
  withPhoto?: boolean;
}>;

/** Screen to select one item from a list. */
function ModalSelectItemsNative({ route }: ModalSelectItemsProps) {
  const { choice, selected, renderItem, titleText, withPhoto = false } = route.params;
  const { items, onSelect } = useObservableValue(choice);
  const intl = useIntl();
  const close = useCloseScreen();
  const [searchValue, setSearchValue] = useState('');
  const isChosen = useRef(false);

  const choose = (value: string) => {
    if (isChosen.current) return;
    isChosen.current = true;
    onSelect(value);
    // Close in the next frame, so that the screen below has rendered the selection before it becomes visible.
    requestAnimationFrame(close);
  };

  const renderRow = ({ item }: { item: SelectItem }) => {
    const isChecked = item.value === selected;
    const row = { label: item.label, onTap: () => choose(item.value) };
    if (!withPhoto)
      return (
        <ListItemRadioButton
          {...row}
          isSmallAndroid
          isChecked={isChecked}
          renderLabel={renderItem && (() => renderItem(item))}
        />
      );
    return (
      <ButtonFullWithPhoto
        {...row}
        role="radio"
        aria-checked={isChecked}
        photoUrl={item.photoUrl}
        renderIconLeft={item.renderIconLeft}
        renderIconCustom={() => <RadioButtonAndroid isChecked={isChecked} />}
      />
    );
  };

  return (
    <>
      <HeaderForModals
        titleText={titleText}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        searchBar={needsSearch(items) ? { onChange: setSearchValue } : undefined}
      />
      <SectionGroupFlatList
        items={searchItems(items, searchValue)}
        keyExtractor={({ key }) => String(key)}
        rowHeight={withPhoto ? BUTTON_FULL_WITH_PHOTO_HEIGHT : BUTTON_FULL_ANDROID_SMALL_HEIGHT}
        renderRow={renderRow}
        ListEmptyComponent={<PageBodyNothingFound />}
      />
    </>
  );
}

export default withSafeAreaProviders(ModalSelectItemsNative);
