import { LayoutAnimation, Platform } from 'react-native';

/** Called right before rows or sections come, go or move. Android and browsers make the change at once. */
export function animateEaseInEaseOutIOS() {
  if (Platform.OS === 'ios') LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
