import { Platform, type ViewStyle } from 'react-native';

/** Browsers keep a part of the page that is in sight in its place, whatever changes above it, but none of what has this style. */
export const noScrollAnchoringStyle: ViewStyle = Platform.OS === 'web' ? ({ overflowAnchor: 'none' } as object) : {};
