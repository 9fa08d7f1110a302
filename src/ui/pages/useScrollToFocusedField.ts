import { createContext, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';
import { useInsets } from './usePageInsets';

interface FocusedFieldContextValue {
  /** Tells the scrolling page which field is being typed in, label and texts included; null when it is left. */
  setFocusedField: (field: View | null) => void;
  /** How much of the page can be seen at once. */
  visibleHeight?: number;
}

/** What the fields on a scrolling page know of it. */
export const FocusedFieldContext = createContext<FocusedFieldContextValue>({ setFocusedField: () => undefined });

/** Scrolls so that the whole field that is being typed in can be seen, also when the keyboard comes or the field grows. */
export function useScrollToFocusedField() {
  const scroller = useRef<ScrollView>(null);
  const field = useRef<View>(null);
  /** How far the page had to scroll to the field when it was last looked at, and how high it was. */
  const seen = useRef({ distance: 0, pageHeight: 0 });
  const [height, setHeight] = useState<number>();
  const { bottom: hiddenBottom } = useInsets();

  const look = () => {
    const page = scroller.current?.getNativeScrollRef();
    if (!page || !field.current) return { distance: 0, pageHeight: 0 };
    const visible = page.getBoundingClientRect();
    const { top, bottom } = field.current.getBoundingClientRect();
    const above = top - visible.top;
    const below = bottom - (visible.bottom - hiddenBottom);
    // A field that is higher than the page stays where its writer has scrolled it.
    const distance = below > 0 ? Math.min(below, Math.max(above, 0)) : Math.max(below, Math.min(above, 0));
    return { distance: Math.round(distance), pageHeight: visible.height };
  };

  /** Tells whether there is a field to keep in sight. */
  const scrollToField = () => {
    seen.current = look();
    const { distance } = seen.current;
    const y = (scroller.current?.getNativeScrollRef()?.scrollTop ?? 0) + distance;
    if (distance !== 0) scroller.current?.scrollTo({ y });
    return field.current !== null;
  };
  /** Whoever scrolls away from the field has left it, until they type in it again. */
  const noteFieldScroll = () => {
    const latest = look();
    // The keyboard has come meanwhile, for which the page has yet to make up.
    if (latest.pageHeight !== seen.current.pageHeight) return;
    if (Math.abs(latest.distance) > Math.abs(seen.current.distance)) field.current = null;
    seen.current = latest;
  };

  const setFocusedField = (next: View | null) => {
    field.current = next;
    scrollToField();
  };
  const measurePage = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  const visibleHeight = height && height - hiddenBottom;
  return { scroller, measurePage, noteFieldScroll, scrollToField, fieldInSight: { setFocusedField, visibleHeight } };
}
