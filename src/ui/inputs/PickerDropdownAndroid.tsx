import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picker } from '@/platform/picker';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { Spinner } from '@/ui/images/Spinner';
import { LoadFailure } from '@/ui/sections/LoadFailure';
import type { SectionLoadState } from '@/ui/sections/SectionLoadStatus';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { FIELD_HEIGHT } from './fieldSizes';
import type { SelectItem } from './selectItems';
import { TextInputOutlinedAndroid } from './TextInputOutlinedAndroid';
import { useFieldHelperText } from './useFieldHelperText';

export interface PickerDropdownProps<Value extends string = string> extends FieldRowProps {
  items: readonly SelectItem<Value>[];
  label: string;
  /** `value` of the selected item. */
  selected?: Value | null;
  onChange?: (value: Value) => void;
  isDisabled?: boolean;
  /** Request for the items, if they are fetched for this field only. Shows a spinner while it is loading. */
  load?: SectionLoadState;
  isValid?: boolean;
  textError?: ReactNode;
  textHelper?: ReactNode;
  textWarning?: ReactNode;
}

/** Outlined select field that opens a menu. */
export function PickerDropdownAndroid<Value extends string>({
  items,
  label,
  selected,
  onChange,
  isDisabled = false,
  load,
  isValid = true,
  textError,
  textHelper,
  textWarning,
  iconLeftNameAndroid,
}: PickerDropdownProps<Value>) {
  const theme = useThemeNative();
  const isLoading = load?.isLoading;
  const selectedIndex = items.findIndex(({ value }) => value === selected);
  const color = isDisabled ? theme.onSurface38 : theme.onBackground;
  const { note, description } = useFieldHelperText({
    isValid,
    isDisabled,
    textError,
    textWarning,
    textHelper,
  });

  return (
    <>
      <FieldRow iconLeftNameAndroid={iconLeftNameAndroid}>
        <TextInputOutlinedAndroid
          label={label}
          // Keeps the label small and on the outline, even if nothing is selected.
          value=" "
          disabled={isDisabled}
          isValid={isValid}
          render={({ style, onFocus, onBlur }) =>
            isLoading ? (
              <View style={styles.place} />
            ) : (
              <Picker
                {...description}
                label={label}
                items={items}
                selectedIndex={selectedIndex}
                onSelect={(index) => items[index] && onChange?.(items[index].value)}
                isDisabled={isDisabled}
                onFocus={onFocus as () => void}
                onBlur={onBlur as () => void}
              >
                <Text style={[style, styles.choice]}>{items[selectedIndex]?.label}</Text>
              </Picker>
            )
          }
          renderIconRight={() =>
            isLoading ? (
              <Spinner color={color} />
            ) : (
              <MaterialIcon name="arrow-drop-down" size={ACTION_ICON_SIZE_ANDROID} color={color} />
            )
          }
        />
        {note}
      </FieldRow>
      {load?.error && <LoadFailure onRetry={load.reload} />}
    </>
  );
}

const styles = StyleSheet.create({
  place: { height: FIELD_HEIGHT },
  // Less padding than for other icons, because the arrow has space around it. Otherwise narrow phones cut off times
  // such as "오후 12:45".
  choice: { paddingRight: 40 },
});
