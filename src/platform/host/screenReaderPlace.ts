import { AccessibilityInfo, type GestureResponderEvent, type HostInstance } from 'react-native';

let place: HostInstance | undefined;

/** Stores the control that VoiceOver has just activated. Pass it as `onAccessibilityTap`. */
export function notePlace({ currentTarget }: GestureResponderEvent) {
  place = currentTarget;
}

/**
 * Returns a function that moves VoiceOver's focus back to the control that opened an overlay. iOS does that only for
 * its own dialogs; Android always does it. Does nothing if VoiceOver is off.
 */
export function keepPlace(): () => Promise<void> {
  const opener = place;
  return async () => {
    if (!opener) return;
    // Wait until the closed overlay is gone from the screen.
    await new Promise((resolve) => setTimeout(resolve));
    AccessibilityInfo.sendAccessibilityEvent(opener, 'focus');
  };
}
