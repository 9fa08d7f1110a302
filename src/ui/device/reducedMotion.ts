import { AccessibilityInfo } from 'react-native';
import { createGlobalState } from './createGlobalState';

/** Whether the system's "reduce motion" setting is on. False until the system has responded, shortly after startup. */
export const reducedMotion = createGlobalState(false);

AccessibilityInfo.isReduceMotionEnabled().then(reducedMotion.set, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', reducedMotion.set);
