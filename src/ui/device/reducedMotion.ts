import { AccessibilityInfo } from 'react-native';
import { createGlobalState } from './createGlobalState';

/** Whether somebody has asked their system for less motion. The answer comes a moment after the start. */
export const reducedMotion = createGlobalState(false);

AccessibilityInfo.isReduceMotionEnabled().then(reducedMotion.set, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', reducedMotion.set);
