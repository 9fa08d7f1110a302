import { Platform, type TextStyle } from 'react-native';

/** Removes the browser's focus ring, for fields with their own focus style. */
export const noFocusRingStyle: TextStyle = Platform.OS === 'web' ? ({ outlineStyle: 'none' } as object) : {};
