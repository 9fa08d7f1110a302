import { useRef } from 'react';
import { type GestureResponderEvent, Pressable, type View } from 'react-native';
import { getRoleProps } from '@/platform/controlRole';
import { openOverlayAndRestoreFocus } from '@/platform/dialogHost/overlays';
import { rememberPressedControl } from '@/platform/dialogHost/screenReaderFocus';
import { PopupMenu } from '@/platform/dialogs/PopupMenu';
import type { PickerProps } from './types';

/** Select field that opens a menu, scrolled to the selected item. */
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
    const index = await openOverlayAndRestoreFocus<number>((end) => (
      <PopupMenu anchor={anchor} items={items} selectedIndex={selectedIndex} onClose={end} />
    ));
    if (index !== undefined) onSelect(index);
  };

  const openByVoiceOver = (event: GestureResponderEvent) => {
    rememberPressedControl(event);
    open();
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
      onAccessibilityTap={isDisabled ? undefined : (openByVoiceOver as () => void)}
    >
      {children}
    </Pressable>
  );
}
