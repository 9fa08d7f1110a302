import { LayoutAnimation, Platform } from 'react-native';
import { reducedMotion } from './reducedMotion';

/**
 * Animates the next layout change on iOS. Call it right before rows or sections appear, disappear or move. Does nothing
 * on other systems, or with reduced motion.
 */
export function animateEaseInEaseOutIOS() {
  if (Platform.OS === 'ios' && !reducedMotion.get())
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
