import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '@/data/hooks/useObservable';
import { showListDialog } from '@/platform/dialogs';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { useIsIndented } from '@/ui/rows/IsIndentedContext';
import { PickerDropdownAndroid, type PickerDropdownProps } from './PickerDropdownAndroid';
import { needsSearch, type SelectItem } from './selectItems';
import { useFieldHelperText } from './useFieldHelperText';

export interface ListItemSelectProps<Value extends string = string> extends PickerDropdownProps<Value> {
  /** "dialog" shows short lists in a dialog. */
  modeAndroid?: 'dropdown' | 'dialog';
  /**
   * With `renderItem` or `withPhoto`, the list opens as a separate screen. So does any list that is long enough for a
   * search.
   */
  renderItem?: (item: SelectItem<Value>) => ReactNode;
  withPhoto?: boolean;
}

/** Select field for one of several items. */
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
    const value = await showListDialog({ items: items.map((item) => ({ id: item.value, label: item.label })) });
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

/** Aligns the helper text with the texts of the row. */
const styles = StyleSheet.create({
  helper: { marginLeft: -4 },
  helperInset: { marginLeft: 52 },
});
