import { useHomeColors } from '@/features/locations/home/useHomeColors';

/** Returns the text colours of a list item with three lines on a card of the carousel. */
export function useWidgetTextColors() {
  const { onCard } = useHomeColors();
  return { line1StyleColor: onCard, line2StyleColor: onCard, line3StyleColor: onCard };
}
