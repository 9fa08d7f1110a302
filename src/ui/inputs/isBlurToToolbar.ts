import type { BlurEvent } from 'react-native';

/** In the browser the tab key leads from a text area into the bar of its buttons, which stays open for that. */
export function isBlurToToolbar({ nativeEvent }: BlurEvent): boolean {
  const { relatedTarget } = nativeEvent as { relatedTarget?: Element | null };
  return Boolean(relatedTarget?.closest('[role=toolbar]'));
}
