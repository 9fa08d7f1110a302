import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native';
import { type ReactNode, type Ref, use, useRef } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { type ControlRole, getRoleProps } from '@/platform/controlRole';
import { rememberPressedControl } from '@/platform/dialogHost/screenReaderFocus';
import { focusRingOnTopProps } from '@/platform/keyboardFocus';
import { navigateHref } from '@/ui/navigation/navigateHref';
import { getColorWithOpacity } from '@/ui/theme/getColorWithOpacity';
import { getRippleColor } from '@/ui/theme/getRippleColor';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getClickOnKeyProps } from './getClickOnKeyProps';

export interface TouchableRippleProps
  extends Omit<
    PressableProps,
    'aria-label' | 'accessibilityLabel' | 'children' | 'disabled' | 'onPress' | 'role' | 'style'
  > {
  ref?: Ref<View>;
  role?: ControlRole;
  /** Accessibility label, or null if screen readers should read the texts inside. */
  label: string | null;
  /** Called before `href` opens. */
  onTap?: (event: GestureResponderEvent) => void;
  href?: string;
  /** Colour of the content, which also tints the ripple. */
  color?: string;
  /** Draws the ripple above the content, for content that would cover it, such as an image. */
  isRippleInFront?: boolean;
  /** Disables the visual feedback for touches. */
  isRippleHidden?: boolean;
  isDisabled?: boolean;
  /** Screen readers announce the control as busy. It still accepts taps. */
  isLoading?: boolean;
  /**
   * Hides the control from screen readers and keyboard navigation, because another control next to it does the same.
   */
  isRepeated?: boolean;
  /** State of a toggle button, such as "Like". */
  isOn?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Base of all tappable components. Set padding and layout on it, but put background and rounded corners on a wrapper
 * with `overflow: 'hidden'`, because the touch feedback uses the background. Without `onTap` and `href` it renders a
 * plain view.
 */
export function TouchableRipple({
  label,
  href,
  onTap,
  color,
  isRippleInFront = false,
  isRippleHidden = false,
  isDisabled = false,
  isLoading = false,
  isOn,
  isRepeated = false,
  role = 'button',
  style,
  ...pressableProps
}: TouchableRippleProps) {
  const theme = useThemeNative();
  // Some buttons are outside of all screens, or outside of the navigator.
  const root = use(NavigationContainerRefContext);
  const navigation = use(NavigationContext) ?? root;
  const timeOfLastTap = useRef(Number.NEGATIVE_INFINITY);
  const contentColor = color ?? theme.onBackground;
  const hasStateLayer = Platform.OS !== 'android' && !isRippleHidden;

  const followLink = (event: GestureResponderEvent) => {
    onTap?.(event);
    const isDoubleTap = Date.now() - timeOfLastTap.current < DOUBLE_TAP_MILLISECONDS;
    timeOfLastTap.current = Date.now();
    if (!isDoubleTap && navigation && href) navigateHref({ href, navigation });
  };

  const pressByVoiceOver = (event: GestureResponderEvent) => {
    rememberPressedControl(event);
    if (href) followLink(event);
    else onTap?.(event);
  };

  if (!href && !onTap)
    return (
      <View testID={pressableProps.testID} style={style}>
        {pressableProps.children}
      </View>
    );
  return (
    <Pressable
      {...(role !== 'button' && getClickOnKeyProps(' '))}
      {...focusRingOnTopProps}
      {...(Platform.OS === 'web' ? { 'aria-pressed': isOn } : { 'aria-selected': isOn })}
      {...pressableProps}
      {...getRoleProps(role)}
      {...(isRepeated && { accessible: false, 'aria-hidden': true, tabIndex: -1 })}
      aria-label={label ?? undefined}
      aria-busy={isLoading}
      disabled={isDisabled}
      onPress={href ? followLink : onTap}
      // VoiceOver would otherwise tap the centre, which another view may cover. This event has no coordinates.
      onAccessibilityTap={isDisabled ? undefined : (pressByVoiceOver as () => void)}
      android_ripple={isRippleHidden ? null : { color: getRippleColor(contentColor), foreground: isRippleInFront }}
      style={(state) => [
        style,
        hasStateLayer && getStateLayerStyle(state, contentColor, isRippleInFront),
        { outlineColor: contentColor },
        styles.focusRing,
      ]}
    />
  );
}

/** Tints the control while it is pressed or hovered, on systems without a native ripple. */
function getStateLayerStyle(
  { pressed, hovered }: PressableStateCallbackType & { hovered?: boolean },
  color: string,
  isInFront: boolean,
): ViewStyle | undefined {
  if (pressed) return { backgroundColor: getColorWithOpacity(color, 0.16), opacity: isInFront ? 0.84 : 1 };
  if (hovered) return { backgroundColor: getColorWithOpacity(color, 0.08), opacity: isInFront ? 0.92 : 1 };
  return undefined;
}

const DOUBLE_TAP_MILLISECONDS = 500;

const styles = StyleSheet.create({
  /** Draws the focus ring inside the control, because in browsers the wrapper would clip it. */
  focusRing: { outlineOffset: -4 },
});
