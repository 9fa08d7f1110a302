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
  /** How far the page had to scroll to the field when it was last looked at. */
  const distance = useRef(0);
  const [height, setHeight] = useState<number>();
  const { bottom: hiddenBottom } = useInsets();

  const measureDistance = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (!page || !field.current) return 0;
    const visible = page.getBoundingClientRect();
    const { top, bottom } = field.current.getBoundingClientRect();
    const above = top - visible.top;
    const below = bottom - (visible.bottom - hiddenBottom);
    // A field that is higher than the page stays where its writer has scrolled it.
    return Math.round(below > 0 ? Math.min(below, Math.max(above, 0)) : Math.max(below, Math.min(above, 0)));
  };

  /** Tells whether there is a field to keep in sight. */
  const scrollToField = () => {
    distance.current = measureDistance();
    const y = (scroller.current?.getNativeScrollRef()?.scrollTop ?? 0) + distance.current;
    if (distance.current !== 0) scroller.current?.scrollTo({ y });
    return field.current !== null;
  };
  /** Whoever scrolls away from the field has left it, until they type in it again. */
  const noteFieldScroll = () => {
    const latest = measureDistance();
    if (Math.abs(latest) > Math.abs(distance.current)) field.current = null;
    distance.current = latest;
  };

  const followField = (next: View | null) => {
    field.current = next;
    scrollToField();
  };
  const measurePage = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  const visibleHeight = height && height - hiddenBottom;
  return { scroller, measurePage, noteFieldScroll, scrollToField, fieldInSight: { followField, visibleHeight } };
}
