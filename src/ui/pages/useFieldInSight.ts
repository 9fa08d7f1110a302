import { createContext, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useInsets } from './usePageInsets';

/** Tells the scrolling page around it which field is being typed in, label and texts included; null when it is left. */
export const FieldInSightContext = createContext<(field: View | null) => void>(() => undefined);

/** Scrolls so that the whole field that is being typed in can be seen, also when the keyboard comes or the field grows. */
export function useFieldInSight() {
  const scroller = useRef<ScrollView>(null);
  const field = useRef<View>(null);
  const { bottom: hiddenBottom } = useInsets();

  const scrollToField = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (!page || !field.current) return;
    const visible = page.getBoundingClientRect();
    const { top, bottom } = field.current.getBoundingClientRect();
    const above = top - visible.top;
    const below = bottom - (visible.bottom - hiddenBottom);
    // A field that is higher than the page stays where its writer has scrolled it.
    const distance = below > 0 ? Math.min(below, Math.max(above, 0)) : Math.max(below, Math.min(above, 0));
    if (distance !== 0) scroller.current?.scrollTo({ y: page.scrollTop + distance });
  };

  const followField = (next: View | null) => {
    field.current = next;
    scrollToField();
  };
  return { scroller, followField, scrollToField };
}
