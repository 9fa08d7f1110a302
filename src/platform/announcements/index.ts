import { AccessibilityInfo } from 'react-native';
import type { Announce } from './types';

/** Behind what is being said: iPhones would drop one of two that come at once, and what the button says that was pressed. */
export const announce: Announce = (text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
