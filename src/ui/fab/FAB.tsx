import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FABButtonAndroid, type FABButtonProps } from './FABButtonAndroid';
import type { FabAction } from './FABGroupAction';
import { FABGroupAndroid } from './FABGroupAndroid';

interface FABProps extends Pick<FABButtonProps, 'label' | 'icon' | 'isLoading' | 'style'> {
  /** Called on tap if there are no `actions`. */
  onPress?: () => void;
  actions?: readonly FabAction[];
  visible?: boolean;
}

/**
 * Floating action button in the lower right corner of a page. Render it before the page's content, so that it comes
 * first in the tab order.
 */
export function FAB({ onPress, actions, visible = true, ...button }: FABProps) {
  const insets = useSafeAreaInsets();
  const [isOpened, setOpened] = useState(false);
  if (!visible) return null;

  const margin = actions ? 20 : 16;
  return (
    <View
      pointerEvents="box-none"
      style={[styles.layer, { paddingRight: margin + insets.right, paddingBottom: margin + insets.bottom }]}
    >
      {actions ? (
        <FABGroupAndroid {...button} actions={actions} isOpened={isOpened} onStateChange={setOpened} />
      ) : (
        <FABButtonAndroid {...button} onPress={() => onPress?.()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, flexDirection: 'column-reverse', alignItems: 'flex-end' },
});
