import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { getRoleProps } from '@/platform/controlRole';
import { useDialogColors } from '@/platform/dialogHost';
import { Overlay } from '@/platform/dialogHost/Overlay';
import { useKeyboardHeight } from '@/platform/keyboard';
import { getMenuPosition } from './getMenuPosition';
import type { MenuAnchor, MenuItem } from './types';

interface PopupMenuProps {
  anchor: MenuAnchor;
  items: readonly MenuItem[];
  /** Index of the selected item. The menu opens scrolled to it. */
  selectedIndex?: number;
  onClose: (index?: number) => void;
}

export function PopupMenu({ anchor, items, selectedIndex, onClose }: PopupMenuProps) {
  const colors = useDialogColors();
  const insets = useSafeAreaInsets();
  const bottom = Math.max(insets.bottom, useKeyboardHeight(true));
  const place = getMenuPosition(anchor, { ...useSafeAreaFrame(), insets: { ...insets, bottom } });
  const list = useRef<ScrollView>(null);

  return (
    <Overlay onDismiss={() => onClose()}>
      <ScrollView
        ref={list}
        accessibilityRole="menu"
        // The menu can open while the keyboard is open. Otherwise the first tap would only close the keyboard.
        keyboardShouldPersistTaps="handled"
        style={[styles.menu, { backgroundColor: colors.surface, borderColor: colors.surfaceVariant }, place]}
        contentContainerStyle={styles.rows}
      >
        {items.map(({ label, isDestructive, isDisabled }, index) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, so items are identified by their index.
            key={index}
            {...getRoleProps('menuitem')}
            accessibilityState={{ disabled: isDisabled, selected: index === selectedIndex }}
            android_ripple={{ color: colors.surfaceVariant }}
            disabled={isDisabled}
            onPress={() => onClose(index)}
            onLayout={({ nativeEvent }) => {
              if (index === selectedIndex) list.current?.scrollTo({ y: nativeEvent.layout.y - 8, animated: false });
            }}
            style={[
              styles.row,
              isDisabled && styles.disabled,
              index === selectedIndex && { backgroundColor: colors.surfaceVariant },
            ]}
          >
            <Text style={[styles.label, { color: isDestructive ? colors.error : colors.onSurface }]}>{label}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  menu: {
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    elevation: 3,
    flexGrow: 0,
    maxWidth: 280,
    minWidth: 112,
    position: 'absolute',
    shadowOffset: { height: 2, width: 0 },
    shadowOpacity: 0.3,
    shadowRadius: 4,
  },
  rows: { paddingVertical: 8 },
  row: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 12 },
  disabled: { opacity: 0.38 },
  label: { fontSize: 16, lineHeight: 24 },
});
