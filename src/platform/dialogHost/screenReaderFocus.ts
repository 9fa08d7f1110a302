import { AccessibilityInfo, type GestureResponderEvent, type HostInstance } from 'react-native';

let lastPressedControl: HostInstance | undefined;

/** Stores the control that VoiceOver has just activated. Pass it as `onAccessibilityTap`. */
export function rememberPressedControl({ currentTarget }: GestureResponderEvent) {
  lastPressedControl = currentTarget;
}

/**
 * Returns a function that moves VoiceOver's focus back to the control that opened an overlay. iOS does that only for
 * its own dialogs; Android always does it. Does nothing if VoiceOver is off.
 */
export function saveScreenReaderFocus(): () => Promise<void> {
  const opener = lastPressedControl;
  return async () => {
    if (!opener) return;
    // Wait until the closed overlay is gone from the screen.
    await new Promise((resolve) => setTimeout(resolve));
    AccessibilityInfo.sendAccessibilityEvent(opener, 'focus');
  };
}
