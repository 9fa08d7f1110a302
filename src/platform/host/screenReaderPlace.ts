import { AccessibilityInfo, type GestureResponderEvent, type HostInstance } from 'react-native';

let place: HostInstance | undefined;

/** For `onAccessibilityTap`, by which VoiceOver presses a control: whoever listens on an iPhone is there then. */
export function notePlace({ currentTarget }: GestureResponderEvent) {
  place = currentTarget;
}

/**
 * Leads them back there from what the control opens, which iOS does for its own dialogs alone. Android does it for all.
 * Nobody else has a place to go back to.
 */
export function keepPlace(): () => Promise<void> {
  const opener = place;
  return async () => {
    if (!opener) return;
    // Until then what has closed is still on the screen.
    await new Promise((resolve) => setTimeout(resolve));
    AccessibilityInfo.sendAccessibilityEvent(opener, 'focus');
  };
}
