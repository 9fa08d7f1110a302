import { useSelectorNetwork } from '@/data/selectors/network';
import { getTextColorOn } from './contrast';

interface NetworkColors {
  top: string;
  bottom: string;
  /** Readable on both background colours. */
  text: string;
}

/** Returns the operator's background colours for the start pages, or undefined unless both are set. */
export function useNetworkColors(): NetworkColors | undefined {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  return top && bottom ? { top, bottom, text: getTextColorOn(top, bottom) } : undefined;
}
