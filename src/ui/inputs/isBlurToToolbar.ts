import type { BlurEvent } from 'react-native';

/**
 * Whether a text area has lost the focus to its own toolbar, which then has to stay open. Happens in browsers with the
 * Tab key.
 */
export function isBlurToToolbar({ nativeEvent }: BlurEvent): boolean {
  const { relatedTarget } = nativeEvent as { relatedTarget?: Element | null };
  return Boolean(relatedTarget?.closest('[role=toolbar]'));
}
