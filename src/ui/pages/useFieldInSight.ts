import { createContext, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';
import { useInsets } from './usePageInsets';

interface FieldInSight {
  /** Tells the scrolling page which field is being typed in, label and texts included; null when it is left. */
  followField: (field: View | null) => void;
  /** How much of the page can be seen at once. */
  visibleHeight?: number;
}

/** What the fields on a scrolling page know of it. */
export const FieldInSightContext = createContext<FieldInSight>({ followField: () => undefined });

/** Scrolls so that the whole field that is being typed in can be seen, also when the keyboard comes or the field grows. */
export function useFieldInSight() {
  const scroller = useRef<ScrollView>(null);
  const field = useRef<View>(null);
  const [height, setHeight] = useState<number>();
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
  const measurePage = ({ nativeEvent }: LayoutChangeEvent) => {
    setHeight(nativeEvent.layout.height);
    scrollToField();
  };
  const visibleHeight = height && height - hiddenBottom;
  return { scroller, measurePage, scrollToField, fieldInSight: { followField, visibleHeight } };
}
