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
  /** What screen readers say; null where the texts inside say it all. */
  label: string | null;
  /** Runs first; then the link opens. */
  onTap?: (event: GestureResponderEvent) => void;
  href?: string;
  /** Colour of the content, in which the touch shows. */
  color?: string;
  /** Shows the touch over the content, as on content that would hide it, such as a picture. */
  isRippleInFront?: boolean;
  /** Reacts to touch without showing it. */
  isRippleHidden?: boolean;
  isDisabled?: boolean;
  /** Tells screen readers that the control is busy; taps still count. */
  isLoading?: boolean;
  /** Does what something beside it does, too: people who listen or use the keyboard meet only that. */
  isRepeated?: boolean;
  /** For a button that stays on, such as "Like": whether it is. */
  isOn?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * What everything tappable is built on. Give it the padding and the layout, and put its fill and rounded corners on a
 * clipping box around it: the touch shows as its own background. With neither `onTap` nor `href` it is a plain box.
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
  // Some buttons stand outside of all screens, or have no navigation around them at all.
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
      // VoiceOver would touch the middle, where something else may lie. Its event tells of no place.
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

/** Phones and browsers without a ripple of their own tint what is touched or pointed at. */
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
  /** In the browser the ring of the keyboard focus would be cut off by the clipping box around. */
  focusRing: { outlineOffset: -4 },
});
