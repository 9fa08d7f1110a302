import { useRef } from 'react';
import { Pressable, type View } from 'react-native';
import { getRoleProps } from '@/platform/controlRole';
import { PopupMenu } from '@/platform/dialogs/PopupMenu';
import { openOverlay } from '@/platform/host/overlays';
import type { PickerProps } from './types';

/** A field that opens a list with the chosen item in view. */
export function Picker({
  label,
  accessibilityHint,
  items,
  selectedIndex,
  onSelect,
  isDisabled,
  children,
}: PickerProps) {
  const field = useRef<View>(null);

  const open = async () => {
    const anchor = field.current;
    if (!anchor) return;
    const index = await openOverlay<number>((end) => (
      <PopupMenu anchor={anchor} items={items} selectedIndex={selectedIndex} onClose={end} />
    ));
    if (index !== undefined) onSelect(index);
  };

  return (
    <Pressable
      ref={field}
      {...getRoleProps('combobox')}
      accessibilityLabel={label}
      accessibilityHint={accessibilityHint}
      accessibilityValue={{ text: items[selectedIndex]?.label }}
      disabled={isDisabled}
      onPress={open}
    >
      {children}
    </Pressable>
  );
}
