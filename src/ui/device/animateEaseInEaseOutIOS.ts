import { LayoutAnimation, Platform } from 'react-native';
import { reducedMotion } from './reducedMotion';

/**
 * Called right before rows or sections come, go or move. Android and browsers make the change at once, and so do iPhones
 * of people who want less motion.
 */
export function animateEaseInEaseOutIOS() {
  if (Platform.OS === 'ios' && !reducedMotion.get())
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
