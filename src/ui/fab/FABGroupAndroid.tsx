import { Pressable, StyleSheet } from 'react-native';
import { FABButtonAndroid, type FABButtonProps } from './FABButtonAndroid';
import { FABGroupAction, type FabAction } from './FABGroupAction';

interface FABGroupProps extends Pick<FABButtonProps, 'label' | 'icon' | 'style'> {
  actions: readonly FabAction[];
  isOpened: boolean;
  onStateChange: (isOpened: boolean) => void;
}

/**
 * Floating button that shows and hides smaller buttons above it. Rendered from bottom to top, which is also the tab
 * order.
 */
export function FABGroupAndroid({ actions, isOpened, onStateChange, ...button }: FABGroupProps) {
  return (
    <>
      {isOpened && (
        <Pressable
          aria-hidden
          tabIndex={-1}
          onPress={() => onStateChange(false)}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        />
      )}
      <FABButtonAndroid
        {...button}
        iconIsRotated={isOpened}
        isExpanded={isOpened}
        onPress={() => onStateChange(!isOpened)}
      />
      {[...actions].reverse().map(({ onPress, ...action }, index) => (
        <FABGroupAction
          key={action.label || action.icon}
          {...action}
          isOpened={isOpened}
          delay={index * 50}
          onPress={() => {
            onPress();
            onStateChange(false);
          }}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { cursor: 'auto' },
});
