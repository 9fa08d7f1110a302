import { Platform, type TextStyle } from 'react-native';

/** For fields that show by themselves that they have the focus, against the browser's own ring. */
export const noFocusRingStyle: TextStyle = Platform.OS === 'web' ? ({ outlineStyle: 'none' } as object) : {};
