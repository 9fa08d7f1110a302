import { useHomeColors } from '@/features/locations/home/useHomeColors';

/** Rows of three lines take on the colour that fits their card. */
export function useWidgetTextColors() {
  const { onCard } = useHomeColors();
  return { line1StyleColor: onCard, line2StyleColor: onCard, line3StyleColor: onCard };
}
