import { useSelectorNetwork } from '@/data/selectors/network';
import { getTextColorOn } from './contrast';

interface NetworkColors {
  top: string;
  bottom: string;
  /** Can be read on both. */
  text: string;
}

/** What the first pages stand on, when the operator has chosen both colours. */
export function useNetworkColors(): NetworkColors | undefined {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  return top && bottom ? { top, bottom, text: getTextColorOn(top, bottom) } : undefined;
}
