import { AccessibilityInfo } from 'react-native';
import type { Announce } from './types';

/**
 * Queued, because iOS otherwise drops one of two simultaneous announcements, and interrupts the label of the pressed
 * button.
 */
export const announce: Announce = (text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
