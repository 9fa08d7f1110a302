import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '@/data/hooks/useObservable';
import { showList } from '@/platform/dialogs';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { useIsIndented } from '@/ui/rows/IsIndentedContext';
import { PickerDropdownAndroid, type PickerDropdownProps } from './PickerDropdownAndroid';
import { needsSearch, type SelectItem } from './selectItems';
import { useFieldHelperText } from './useFieldHelperText';

export interface ListItemSelectProps<Value extends string = string> extends PickerDropdownProps<Value> {
  /** "dialog" opens a short list over the page. */
  modeAndroid?: 'dropdown' | 'dialog';
  /** Any of these two opens the list as a screen of its own, and so does a list that is searched. */
  renderItem?: (item: SelectItem<Value>) => ReactNode;
  withPhoto?: boolean;
}

/** A field to choose one of several. */
export function ListItemSelect<Value extends string>({
  modeAndroid = 'dropdown',
  renderItem,
  withPhoto = false,
  ...field
}: ListItemSelectProps<Value>) {
  const navigation = useNavigation();
  const isIndented = useIsIndented();
  const { items, label, selected, onChange, isDisabled, iconLeftNameAndroid } = field;
  const { note } = useFieldHelperText({
    isValid: field.isValid,
    isDisabled,
    textError: field.textError,
    textWarning: field.textWarning,
    textHelper: field.textHelper,
  });
  const choice = useObservable({ items, onSelect: (value: string) => onChange?.(value as Value) });
  const hasScreen = needsSearch(items) || withPhoto || renderItem !== undefined;
  if (!hasScreen && modeAndroid !== 'dialog') return <PickerDropdownAndroid {...field} />;

  const selectedItem = items.find(({ value }) => value === selected);

  const openScreen = () =>
    navigation.navigate('ModalSelectItemsNative', {
      choice,
      selected,
      renderItem: renderItem as ListItemSelectProps['renderItem'],
      titleText: label,
      withPhoto,
    });
  const openDialog = async () => {
    const value = await showList({ items: items.map((item) => ({ id: item.value, label: item.label })) });
    if (value !== undefined) onChange?.(value);
  };

  return (
    <>
      <ButtonFullAndroid
        label={label}
        isLabelFitting
        value={selectedItem?.label}
        isValueUserText
        renderValue={selectedItem && renderItem && (() => renderItem(selectedItem))}
        iconLeftNameAndroid={iconLeftNameAndroid}
        isDisabled={isDisabled}
        onTap={hasScreen ? openScreen : openDialog}
      />
      <View style={iconLeftNameAndroid || isIndented ? styles.helperInset : styles.helper}>{note}</View>
    </>
  );
}

/** The line under a field is set in a little more than the texts of a row. */
const styles = StyleSheet.create({
  helper: { marginLeft: -4 },
  helperInset: { marginLeft: 52 },
});
