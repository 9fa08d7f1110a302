import { Platform, type ViewStyle } from 'react-native';

/**
 * Excludes a view from the browser's scroll anchoring, which keeps visible content in place when something above it
 * changes.
 */
export const noScrollAnchoringStyle: ViewStyle = Platform.OS === 'web' ? ({ overflowAnchor: 'none' } as object) : {};
